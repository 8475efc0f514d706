import type { DocumentSizes } from '@/app/common/components/documentBlocks'

export const guideSizes: DocumentSizes = {
  title: 40,
  headings: [35, 28, 28],
  text: 28,
  caption: 28,
  table: 28,
  margin: 25,
  lightHeadings: true,
}

export const manualSizes: DocumentSizes = { headings: [40, 35, 33], text: 30, caption: 27, margin: 25, boldCaptions: true }
