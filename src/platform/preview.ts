import { showImagePreview } from 'vant'
import { openLayer } from './layers'

export function previewImages(images: string[], startPosition = 0) {
  let close = () => {}
  const onClose = openLayer(() => close())
  // Ignores the second tap of a double tap that opened the preview. Vant reports taps 250 ms late.
  const openedAt = performance.now()
  const beforeClose = () => performance.now() > openedAt + 600
  close = showImagePreview({ images, startPosition, closeable: true, closeOnPopstate: false, overlayStyle: { background: '#000' }, beforeClose, onClose }).close
}
