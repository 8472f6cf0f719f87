import { layoutUnit } from '@/platform/device'

type Length = number | string

/** From layout units, of which 750 span the screen, to pixels; "20rpx" counts as 20. */
export const $rpxToPx = (length: Length) => Number.parseInt(`${length}`) * layoutUnit()
export const $pxToRpx = (length: Length) => Number.parseInt(`${length}`) / layoutUnit()
