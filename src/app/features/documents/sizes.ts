// How large the texts of guides and manuals are.
import type { Sizes } from '@/app/common/components/document'

/** The guide to a meter: what it can do, how it is wired and mounted. */
export const guideSizes: Sizes = {
  title: 40,
  headings: [35, 28, 28],
  text: 28,
  caption: 28,
  table: 28,
  margin: 25,
  lightHeads: true,
}

/** A manual that goes through the screens of a program, a figure to each. */
export const manualSizes: Sizes = { headings: [40, 35, 33], text: 30, caption: 27, margin: 25, boldCaptions: true }
