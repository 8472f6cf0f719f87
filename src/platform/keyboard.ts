import { Keyboard } from '@capacitor/keyboard'
import { isPhoneApp } from './device'
import { ending } from './listening'

/** Told the soft keyboard's height in pixels, 0 when it closes. */
export function onKeyboardHeight(told: (height: number) => void) {
  if (isPhoneApp()) {
    const stops = [
      ending(Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => told(keyboardHeight))),
      ending(Keyboard.addListener('keyboardWillHide', () => told(0))),
    ]
    return () => stops.forEach(stop => stop())
  }

  // A browser only tells how much of the page is left to be seen.
  const view = visualViewport!
  let last = 0
  const measure = () => {
    const height = view.scale > 1 ? 0 : Math.max(Math.round(innerHeight - view.height), 0)
    if (height !== last)
      told(last = height)
  }
  view.addEventListener('resize', measure)
  return () => view.removeEventListener('resize', measure)
}
