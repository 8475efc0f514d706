// What a document is made of: see DocumentView.vue. Sizes are px of a page 750 wide.

export interface Picture {
  /** As PictureImage takes it. */
  src: string
  width: number
  height: number
  caption?: string
  /** What it shows: for those who can't see it, and in its place when it doesn't come. */
  alt?: string
}

/** A text, with small pictures among its words where there are any. Line breaks and blanks count. */
export type RichText = string | readonly (string | Picture)[]

export type TableCell = RichText | { text: RichText; colspan?: number; rowspan?: number; align?: 'left' | 'center' }

export type Block =
  /** A paragraph. */
  | RichText
  | { text: RichText; bold?: boolean; align?: 'center' | 'right'; color?: string; size?: number }
  /** The document's own title. */
  | { title: string }
  | { heading: string; level?: 1 | 2 | 3; plain?: boolean; color?: string }
  /** Lines that each begin with a mark ("1)", "A：", "第一步："); the text stands beside it. `depth`: under how many others. */
  | { marked: readonly (readonly [mark: string, text: RichText])[]; color?: string; bold?: boolean; depth?: number }
  /** Labels on the left, their values in a column beside them. */
  | { values: readonly (readonly [label: string, value: RichText])[]; labelWidth?: number }
  /** Pictures side by side, each over its caption. */
  | { figures: readonly Picture[]; align?: 'left' }
  /**
   * A ruled table: the shares of its columns in the width, and how many of its rows are its head. `minWidth`: its least width,
   * for one with more columns than a phone can show; it then scrolls sideways.
   */
  | {
      table: readonly (readonly TableCell[])[]
      columns?: readonly number[]
      headRows?: number
      caption?: string
      minWidth?: number
    }

/** The text sizes of a document, where they aren't the usual ones. */
export interface DocumentSizes {
  title?: number
  /** Of the headings of level 1, 2 and 3. */
  headings?: readonly [number, number?, number?]
  text?: number
  caption?: number
  table?: number
  /** The space on either side. */
  margin?: number
  /** The title and the headings of level 1 aren't bold: their size is enough. */
  lightHeadings?: boolean
  boldCaptions?: boolean
}
