import type { MediaText } from '@/records/common'
import { readImageSize } from '@/platform/readImageSize'

const WIDTH = 710
/** Of a slide whose picture is missing, can't be read or takes too long. */
const USUAL_HEIGHT = 576
const PATIENCE = 2000

/** The height in layout units at which a project's picture fills the width; a film counts by its poster. */
export async function slideHeight(media: MediaText, index = 0) {
  const picture = $listMainImg(media, index)
  const facts = picture && await Promise.race([readImageSize(picture).catch(() => undefined), new Promise<void>(late => setTimeout(late, PATIENCE))])
  return facts ? facts.height / facts.width * WIDTH : USUAL_HEIGHT
}
