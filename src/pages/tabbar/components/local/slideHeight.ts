import type { MediaText } from '@/records/common'
import { readImageSize } from '@/platform/readImageSize'

const WIDTH = 710
/** Used if the picture is missing, broken or too slow. */
const DEFAULT_HEIGHT = 576
const TIMEOUT = 2000

/** The height in layout units of a full-width picture. For videos, the poster counts. */
export async function slideHeight(media: MediaText, index = 0) {
  const picture = $listMainImg(media, index)
  const size = picture && await Promise.race([readImageSize(picture).catch(() => undefined), new Promise<void>(resolve => setTimeout(resolve, TIMEOUT))])
  return size ? size.height / size.width * WIDTH : DEFAULT_HEIGHT
}
