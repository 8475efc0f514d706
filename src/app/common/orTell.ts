import { lang } from '@/app/i18n/global'
import { inTime } from '@/app/util/inTime'
import { toast } from './toast'

/** What a tap needs and is only now loaded. When it doesn't come the user is told; the next tap may try again. */
export const orTell = <T>(loading: Promise<T>): Promise<T | undefined> =>
  inTime(loading).catch(() => void toast(lang('数据加载失败')))
