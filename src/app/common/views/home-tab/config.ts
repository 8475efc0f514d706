/** Measures that tabs share, in layout units. */
export const tabStyles = { height: 120 }
