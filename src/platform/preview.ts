import { showImagePreview } from 'vant'
import { sight } from './finger'
import { openLayer } from './layers'

/** Full-screen, to swipe through and to enlarge. */
export function previewImages(images: string[], startPosition = 0) {
  let close = () => {}
  const onClose = openLayer(() => close())
  // A tap closes it, but not the second one on what has opened it. It is told of either somewhat later.
  const seen = performance.now() + 1.5 * sight.time
  const beforeClose = () => performance.now() > seen
  close = showImagePreview({ images, startPosition, closeable: true, closeOnPopstate: false, overlayStyle: { background: '#000' }, beforeClose, onClose }).close
}
