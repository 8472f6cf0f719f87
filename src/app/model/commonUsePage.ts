import type { ShareParams } from '@/app/share'
import { previewImages } from '@/platform/preview'
import { storage } from '@/platform/storage'
import { $navigateToPage } from './routeSkip'

const SHARE = 'sharePageParams'

export interface ImgPageParams {
  title: string
  imgList: string[]
  /** Which picture sticks to the top while scrolling; -1 for none. */
  stickyImgIndex: number
}

function handOver(key: string, value: unknown, route: string) {
  if (!value)
    return
  storage.set(key, value)
  $navigateToPage(route)
}

export const $webView = (url: string) => handOver('webViewParams', url, '/pages/commonUse/webView/webView')
export const $previewVideo = (url: string) => handOver('previewVideoParams', url, '/pages/commonUse/previewVideo/previewVideo')
export const $imgPage = (params: ImgPageParams) => handOver('imgPageParams', params, '/pages/commonUse/imgPage/imgPage')
export const $share = (params: ShareParams = {}) => handOver(SHARE, params, '/pages/commonUse/share/share')
export const $getShareParams = () => storage.get<ShareParams>(SHARE) ?? {}
export const $removeShareParams = () => storage.remove(SHARE)

/** The device's own full-screen preview, at once. */
export function $previewImage(urls?: string[], current = 0) {
  if (urls)
    previewImages(urls, current)
}
