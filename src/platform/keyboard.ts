import { Keyboard } from '@capacitor/keyboard'
import { createUnsubscribe } from './createUnsubscribe'
import { isPhoneApp } from './device'

/** Told how many pixels of the page the soft keyboard covers, 0 when it closes. */
export function onKeyboardHeight(told: (height: number) => void) {
  if (isPhoneApp()) {
    const stops = [
      // The page of an installed app ends where the keyboard begins; one pixel tells that it is open.
      createUnsubscribe(Keyboard.addListener('keyboardWillShow', () => told(1))),
      createUnsubscribe(Keyboard.addListener('keyboardWillHide', () => told(0))),
      // The page has become lower since the field was tapped: an iPhone leaves it below the edge.
      createUnsubscribe(Keyboard.addListener('keyboardDidShow', () => document.activeElement?.scrollIntoView({ block: 'nearest' }))),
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
