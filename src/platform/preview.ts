import { showImagePreview } from 'vant'
import { lastTap, sight } from './finger'
import { openLayer } from './layers'

/** Full-screen, to swipe through and to enlarge. */
export function previewImages(images: string[], startPosition = 0) {
  let close = () => {}
  const onClose = openLayer(() => close())
  // A tap on a picture closes it, but not the second one on what has opened it: that is no click, and told somewhat later.
  const [opening, seen] = [lastTap(), performance.now() + 1.5 * sight.time]
  const beforeClose = () => lastTap() !== opening || performance.now() > seen
  close = showImagePreview({ images, startPosition, closeable: true, closeOnPopstate: false, overlayStyle: { background: '#000' }, beforeClose, onClose }).close
}
