import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import opentype, { type Command, type Font, type Path } from 'opentype.js'
import type { Plugin } from 'vite'
import { iconCodes, type IconName, type IconOutline, iconOutlines } from './icons.ts'

const fileName = 'fonts/iconfont.ttf'

/** Makes the font `iconfont` from `icons.ts`, for the dev server and for builds. */
export function iconFont(): Plugin {
  let cachedFont: Uint8Array | undefined
  const getFont = () => (cachedFont ??= makeIconFont())
  return {
    name: 'icon-font',
    configureServer(server) {
      server.middlewares.use(server.config.base + fileName, (_request, response) => {
        response.setHeader('Content-Type', 'font/ttf')
        response.end(getFont())
      })
    },
    generateBundle() {
      this.emitFile({ type: 'asset', fileName, source: getFont() })
    },
  }
}

export function makeIconFont(): Uint8Array {
  const outlines = openIconSet('tabler-icons')
  const thinOutlines = openIconSet('tabler-icons-200')
  const filledOutlines = openIconSet('tabler-icons-filled')
  const { unitsPerEm, ascender, descender } = outlines

  const drawIcon = ({ outline, innerOutline, thin }: IconOutline) => {
    let iconSet = thin ? thinOutlines : outlines
    if (outline.endsWith('-filled')) iconSet = filledOutlines
    const path = copyOutline(iconSet, outline.replace(/-filled$/, ''))
    if (innerOutline) path.commands.push(...innerContours(copyOutline(outlines, innerOutline), unitsPerEm))
    return path
  }

  const font = new opentype.Font({
    familyName: 'iconfont',
    styleName: 'Regular',
    unitsPerEm,
    // The icon set centres its icons between these two. With the same values, each icon is in the middle of its line.
    ascender,
    descender,
    tables: { os2: { usWinAscent: ascender, usWinDescent: -descender } },
    glyphs: [
      new opentype.Glyph({ name: '.notdef', advanceWidth: unitsPerEm, path: new opentype.Path() }),
      ...Object.entries(iconCodes).map(([name, unicode]) => {
        const source = iconOutlines[name as IconName]
        const icon = typeof source === 'string' ? { outline: source } : source
        return new opentype.Glyph({ name: icon.outline, unicode, advanceWidth: unitsPerEm, path: drawIcon(icon) })
      }),
    ],
  })

  // The library writes the current time into the font. With a fixed one, the same icons always make the same file.
  const { getTime } = Date.prototype
  Date.prototype.getTime = () => 0
  try {
    return new Uint8Array(font.toArrayBuffer())
  } finally {
    Date.prototype.getTime = getTime
  }
}

function openIconSet(name: string): Font {
  const file = readFileSync(createRequire(import.meta.url).resolve(`@tabler/icons-webfont/dist/fonts/${name}.ttf`))
  return opentype.parse(new Uint8Array(file).buffer)
}

function copyOutline(font: Font, name: string): Path {
  const glyph = font.nameToGlyph(name)
  if (!glyph) throw new Error(`The icon set has no outline "${name}"`)
  const path = new opentype.Path()
  path.commands = [...glyph.path.commands]
  return path
}

/** The contours that lie wholly within the middle half of the icon. */
function innerContours(path: Path, size: number): Command[] {
  const contours: Command[][] = []
  for (const command of path.commands) {
    if (command.type === 'M') contours.push([])
    contours.at(-1)!.push(command)
  }
  const isInner = (x = size / 2) => x > size / 4 && x < (size * 3) / 4
  return contours.filter(contour => contour.every(({ x }) => isInner(x))).flat()
}
