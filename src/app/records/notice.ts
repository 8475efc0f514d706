import type { Id } from './common'

export interface NoticeRecord {
  id: Id
  title?: string | null
  brief?: string | null
  content?: string | null
}

export interface NoticeDetail {
  /** The text, as HTML. */
  letter?: string | null
  pictureUrl?: string | null
}

/** The notice to all users, in Chinese and English. */
export interface AppNoticeRecord {
  /** "true" or "false". */
  cn_isshow?: string | boolean
  en_isshow?: string | boolean
  cn_title?: string | null
  en_title?: string | null
  cn_value?: string | null
  en_value?: string | null
  /** The link in the text, for both languages. */
  cn_url?: string | null
}

export interface ArticleList {
  data?: { content?: ArticleListItem[] | null } | null
}

export interface ArticleListItem {
  id: Id
  title: string
}
