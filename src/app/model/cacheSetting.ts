import { cacheSize, clearCache } from '@/platform/cache'
import { showLoading, toast } from '@/platform/feedback'

const UNITS = ['KB', 'MB', 'GB']

/** The size of the cache with its unit. An empty cache gives blank text. */
export async function $computedCache() {
  const bytes = Math.trunc(await cacheSize())
  if (bytes < 1024)
    return bytes ? `${bytes}B` : ''
  const step = Math.min(Math.floor(Math.log2(bytes) / 10), UNITS.length)
  return `${(bytes / 1024 ** step).toFixed(2)}${UNITS[step - 1]}`
}

export async function $clearCache() {
  showLoading('清理中…')
  await clearCache().then(
    () => toast('缓存清理完成', { duration: 2000, icon: 'success' }),
    () => toast('清理失败'),
  )
}
