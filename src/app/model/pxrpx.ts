import { layoutUnit } from '@/platform/device'

type Length = number | string

/** Converts layout units (750 to the screen's width) into pixels. Accepts 20 and "20rpx". */
export const $rpxToPx = (length: Length) => Number.parseInt(`${length}`) * layoutUnit()
export const $pxToRpx = (length: Length) => Number.parseInt(`${length}`) / layoutUnit()
