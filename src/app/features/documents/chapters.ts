import type { Block } from '@/app/common/components/documentBlocks'

export interface Chapter {
  heading: string
  text: readonly Block[]
}

/** Numbers the chapters as Chinese documents do: "一、总则". */
export const numberChapters = (chapters: readonly Chapter[]) =>
  chapters.map(({ heading, text }, index) => ({ heading: `${'一二三四五六七八九十'[index]}、${heading}`, text }))
