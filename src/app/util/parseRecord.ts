export function parseRecord<T extends object>(text: string | null | undefined): T | undefined {
  try {
    const found: unknown = JSON.parse(text ?? '')
    return found && typeof found === 'object' ? (found as T) : undefined
  } catch {
    return undefined
  }
}
