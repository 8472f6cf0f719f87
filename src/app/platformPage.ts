import type { PageCode } from '@/records/system'

/** Opens a web page of the platform, such as its terms of use. */
export const openPlatformPage = async (code: PageCode) => $webView(await $API.sysConfig.shareUrl.http({ code }))
