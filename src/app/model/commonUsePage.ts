/*
 * Hands input to shared screens through storage instead of the address: a value is stored under
 * the key for its screen, then the screen's route opens without a query. Share parameters can also
 * be read back and removed here. Picture preview doesn't use this path and goes straight to the
 * platform.
 */
import type { ShareParams } from '@/app/share'
import { previewImages } from '@/platform/preview'
import { storage } from '@/platform/storage'
import { $navigateToPage } from './routeSkip'

const SHARE = 'sharePageParams'

export interface ImgPageParams {
  title: string
  imgList: string[]
  /** The index of the picture that sticks to the top while scrolling, or -1. */
  stickyImgIndex: number
}

function openWithParams(key: string, value: unknown, route: string) {
  // A blank address opens nothing and leaves the stored value as it was. `$share()` still gets
  // through, because its default `{}` is truthy.
  if (!value)
    return
  // Must come before the navigation, so that the screen finds its input when it opens.
  storage.set(key, value)
  $navigateToPage(route)
}

export const $webView = (url: string) => openWithParams('webViewParams', url, '/pages/commonUse/webView/webView')
export const $previewVideo = (url: string) => openWithParams('previewVideoParams', url, '/pages/commonUse/previewVideo/previewVideo')
export const $imgPage = (params: ImgPageParams) => openWithParams('imgPageParams', params, '/pages/commonUse/imgPage/imgPage')
export const $share = (params: ShareParams = {}) => openWithParams(SHARE, params, '/pages/commonUse/share/share')
export const $getShareParams = () => storage.get<ShareParams>(SHARE) ?? {}
export const $removeShareParams = () => storage.remove(SHARE)

export function $previewImage(urls?: string[], current = 0) {
  if (urls)
    previewImages(urls, current)
}
