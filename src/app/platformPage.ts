import type { PageCode } from '@/records/system'

/** Opens a page of the platform's own, such as its terms: the server knows where it is. */
export const openPlatformPage = async (code: PageCode) => $webView(await $API.sysConfig.shareUrl.http({ code }))
