/** Tells developers what the app ignores on purpose. Chrome shows it at the level "Verbose". Production builds leave it out. */
export function debugLog(getMessage: () => string) {
  // eslint-disable-next-line no-console
  if (import.meta.env.DEV && import.meta.env.MODE !== 'test') console.debug(getMessage())
}
