/** For JSON data only. */
export function isDeepEqual(before: unknown, after: unknown): boolean {
  if (before === after) return true
  if (!before || !after || typeof before !== 'object' || typeof after !== 'object') return false
  const [old, fresh] = [before, after] as Record<string, unknown>[]
  const fields = Object.keys(fresh!)
  return fields.length === Object.keys(old!).length && fields.every(field => isDeepEqual(old![field], fresh![field]))
}
