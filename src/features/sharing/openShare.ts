import type { ShareParams } from '@/app/share'
import { watch } from 'vue'
import { hideLoading, showLoading } from '@/platform/feedback'
import { createScreenCheck, top } from '@/shell/stack'

/** Shows the loading indicator while a poster is made, then opens the poster unless the user has left the screen. */
export async function openShare(make: (isStillHere: () => boolean) => Promise<ShareParams>) {
  const isStillHere = createScreenCheck()
  showLoading('海报生成中')
  const stopWatching = watch(top, hideLoading, { flush: 'sync' })
  try {
    const poster = await make(isStillHere)
    if (isStillHere())
      $share(poster)
  }
  finally {
    stopWatching()
    if (isStillHere())
      hideLoading()
  }
}
