/*
 * Clicks one fixed point while the button beneath it is replaced, to check which clicks the
 * capturing listener of `doubleTap` lets through.
 */
import { expect, it } from 'vitest'
import './doubleTap'

/** Fills the page with a button and returns the number of its taps. */
function showButton() {
  const button = document.body.appendChild(document.createElement('button'))
  button.style.cssText = 'position: fixed; inset: 0'
  let taps = 0
  button.onclick = () => taps++
  return { button, taps: () => taps }
}
function tap() {
  const [clientX, clientY] = [100, 100]
  // `detail` must not be 0, because the listener ignores such clicks as coming from a keyboard.
  // The topmost element gets the click, so a cover can catch it.
  document.elementFromPoint(clientX, clientY)!.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX, clientY }))
}

it('what comes under the finger after a tap takes no taps at first', async () => {
  const first = showButton()
  tap()
  tap()
  expect(first.taps()).toBe(2)

  const second = showButton()
  // Before the next frame, and after it.
  tap()
  await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  tap()
  expect(second.taps()).toBe(0)
  // Waits until the cover is gone, at least 500 ms after the last accepted tap.
  await expect.poll(() => document.elementFromPoint(100, 100)).toBe(second.button)
  tap()
  expect(second.taps()).toBe(1)
  first.button.remove()
  second.button.remove()
})
