import { Keyboard } from '@capacitor/keyboard'
import { createUnsubscribe } from './createUnsubscribe'
import { isPhoneApp } from './device'

/** Reports how many pixels of the page the keyboard covers, and 0 when it closes. */
export function onKeyboardHeight(listener: (height: number) => void) {
  if (isPhoneApp()) {
    const stops = [
      // In an installed app, the keyboard covers nothing because the page shrinks. The height 1 means that it is open.
      createUnsubscribe(Keyboard.addListener('keyboardWillShow', () => listener(1))),
      createUnsubscribe(Keyboard.addListener('keyboardWillHide', () => listener(0))),
      // When the page shrinks, an iPhone doesn't scroll to the focused field.
      createUnsubscribe(Keyboard.addListener('keyboardDidShow', () => document.activeElement?.scrollIntoView({ block: 'nearest' }))),
    ]
    return () => stops.forEach(stop => stop())
  }

  // A browser only reports the visible height of the page.
  const view = visualViewport!
  let last = 0
  const measure = () => {
    const height = view.scale > 1 ? 0 : Math.max(Math.round(innerHeight - view.height), 0)
    if (height !== last)
      listener(last = height)
  }
  view.addEventListener('resize', measure)
  return () => view.removeEventListener('resize', measure)
}
