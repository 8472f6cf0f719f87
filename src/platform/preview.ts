import { showImagePreview } from 'vant'
import { openLayer } from './layers'

/** Full-screen, to swipe through and to enlarge. */
export function previewImages(images: string[], startPosition = 0) {
  let close = () => {}
  const onClose = openLayer(() => close())
  // A tap closes the picture, but not the second tap of the double tap that opened it. Vant reports taps 250 ms late.
  const openedAt = performance.now()
  const beforeClose = () => performance.now() > openedAt + 600
  close = showImagePreview({ images, startPosition, closeable: true, closeOnPopstate: false, overlayStyle: { background: '#000' }, beforeClose, onClose }).close
}
