import type { PageCode } from '@/records/system'
import { createScreenCheck } from '@/shell/stack'

/** Opens a web page of the platform, such as its terms of use, unless another screen has opened meanwhile. */
export async function openPlatformPage(code: PageCode) {
  const isStillHere = createScreenCheck()
  const url = await $API.sysConfig.shareUrl.http({ code })
  if (isStillHere())
    $webView(url)
}
