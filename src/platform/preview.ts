import { showImagePreview } from 'vant'
import { openLayer } from './layers'

/** Full-screen, to swipe through and to enlarge. */
export function previewImages(images: string[], startPosition = 0) {
  let close = () => {}
  const onClose = openLayer(() => close())
  close = showImagePreview({ images, startPosition, closeable: true, closeOnPopstate: false, overlayStyle: { background: '#000' }, onClose }).close
}
