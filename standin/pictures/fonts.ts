import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

/** Knows only the font for the digits of meters. Runs in Node only. */
export function fontFile(path: string): { type: string; body: Uint8Array } | undefined {
  if (path.replace(/^\//, '') !== 'ds_digital/DS-DIGI.ttf') return
  // Displays use bold digits. Browsers would thicken a lighter font until its segments touch.
  const file = createRequire(import.meta.url).resolve('dseg/fonts/DSEG7-Classic/DSEG7Classic-Bold.ttf')
  return { type: 'font/ttf', body: readFileSync(file) }
}
