import { ref } from 'vue'
import { storage } from '@/platform/storage'

/** The languages a person may choose; every text is written in the screens, so no table follows. */
export const locales = [
  { key: 'zh-CN', value: '中文(Chinese)' },
  { key: 'en-US', value: '英文(English)' },
]

export const locale = ref('zh-CN')

/** The server reads it from every request's headers. */
export function setLocale(key: string) {
  locale.value = key
  storage.set('lang', key)
}
