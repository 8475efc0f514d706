// The parts of opentype.js that the icon font needs: the package has no types.
declare module 'opentype.js' {
  export interface Command {
    type: 'M' | 'L' | 'C' | 'Q' | 'Z'
    x?: number
    y?: number
  }
  export class Path {
    commands: Command[]
    getBoundingBox(): { x1: number; y1: number; x2: number; y2: number }
  }
  export class Glyph {
    constructor(options: { name: string; unicode?: number; advanceWidth: number; path: Path })
    path: Path
  }
  export class Font {
    constructor(options: {
      familyName: string
      styleName: string
      unitsPerEm: number
      ascender: number
      descender: number
      tables?: { os2?: Record<string, number> }
      glyphs: Glyph[]
    })
    unitsPerEm: number
    ascender: number
    descender: number
    nameToGlyph(name: string): Glyph | null
    charToGlyph(char: string): Glyph
    toArrayBuffer(): ArrayBuffer
  }
  const opentype: { Font: typeof Font; Glyph: typeof Glyph; Path: typeof Path; parse(buffer: ArrayBuffer): Font }
  export default opentype
}
