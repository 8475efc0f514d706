import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

/** The fonts of the picture server: the seven-segment digits of a meter's display. Needs Node. */
export function fontFile(path: string): { type: string; body: Uint8Array } | undefined {
  if (path.replace(/^\//, '') !== 'ds_digital/DS-DIGI.ttf') return
  // The bold cut, since the displays ask for bold: a browser would thicken a lighter one until its segments touch.
  const file = createRequire(import.meta.url).resolve('dseg/fonts/DSEG7-Classic/DSEG7Classic-Bold.ttf')
  return { type: 'font/ttf', body: readFileSync(file) }
}
