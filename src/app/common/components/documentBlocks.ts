// The parts of a document, as `DocumentView` draws them. Sizes are px of a page 750 wide.

export interface Picture {
  /** As in `PictureImage`. */
  src: string
  width: number
  height: number
  caption?: string
  alt?: string
}

/** Text, with or without small pictures in it. Line breaks and blanks are kept. */
export type RichText = string | readonly (string | Picture)[]

export type TableCell = RichText | { text: RichText; colspan?: number; rowspan?: number; align?: 'left' | 'center' }

export type Block =
  /** A paragraph. */
  | RichText
  | { text: RichText; bold?: boolean; align?: 'center' | 'right'; color?: string; size?: number }
  | { title: string }
  | { heading: string; level?: 1 | 2 | 3; plain?: boolean; color?: string }
  /** Lines that begin with a mark ("1)", "A：", "第一步："). `depth`: how deeply the list is nested. */
  | { marked: readonly (readonly [mark: string, text: RichText])[]; color?: string; bold?: boolean; depth?: number }
  | { values: readonly (readonly [label: string, value: RichText])[]; labelWidth?: number }
  | { figures: readonly Picture[]; align?: 'left' }
  /** `columns`: their shares of the width. `minWidth` makes a table with many columns scroll sideways. */
  | {
      table: readonly (readonly TableCell[])[]
      columns?: readonly number[]
      headRows?: number
      caption?: string
      minWidth?: number
    }

export interface DocumentSizes {
  title?: number
  /** For levels 1, 2 and 3. */
  headings?: readonly [number, number?, number?]
  text?: number
  caption?: number
  table?: number
  /** On the left and on the right. */
  margin?: number
  /** The title and headings of level 1 aren't bold. */
  lightHeadings?: boolean
  boldCaptions?: boolean
}
