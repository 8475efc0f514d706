/**
 * Holds two Chinese tab titles as a read-only tuple of literals.
 */
export const helpTabs = ['说明中心', '常见问题'] as const
