// How large the texts of guides and manuals are.
import type { DocumentSizes } from '@/app/common/components/documentBlocks'

/** The guide to a meter: what it can do, how it is wired and mounted. */
export const guideSizes: DocumentSizes = {
  title: 40,
  headings: [35, 28, 28],
  text: 28,
  caption: 28,
  table: 28,
  margin: 25,
  lightHeadings: true,
}

/** A manual that goes through the screens of a program, a figure to each. */
export const manualSizes: DocumentSizes = { headings: [40, 35, 33], text: 30, caption: 27, margin: 25, boldCaptions: true }
