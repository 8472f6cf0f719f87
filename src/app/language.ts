import { ref } from 'vue'
import { storage } from '@/platform/storage'

/** The languages that the user can choose. The app's own texts stay Chinese. */
export const locales = [
  { key: 'zh-CN', value: '中文(Chinese)' },
  { key: 'en-US', value: '英文(English)' },
]

export const locale = ref('zh-CN')

/** Each request sends the language in a header. */
export function setLocale(key: string) {
  locale.value = key
  storage.set('lang', key)
}
