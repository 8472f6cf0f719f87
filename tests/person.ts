import type { World } from '@sandbox/world'
import type { Locator } from 'vitest/browser'
import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { recentToasts, screen } from './app'

// Finds elements of the top screen by their whole text, or by a pattern for a part of it.

export const button = (name: string | RegExp) => screen().getByRole('button', { name, exact: true })
export const tab = (name: string | RegExp) => screen().getByRole('tab', { name, exact: true })
export const field = (placeholder: string | RegExp) => screen().getByPlaceholder(placeholder)
export const sheet = (title?: string | RegExp) => screen().getByRole('dialog', { name: title })
/** The open dialog. */
export const dialog = page.getByRole('alertdialog')
/** Taps a button of the dialog. */
export const answer = (name?: string) => dialog.getByRole('button', { name, exact: true }).click()
/** A button whose text contains this. */
export const row = (text: string | RegExp) => button(new RegExp(text))

/** Waits until this message is visible, or was visible since the last tap. */
export function expectMessage(text: string) {
  return expect.poll(() =>
    [...recentToasts].some(toast => toast.includes(text)) || page.getByText(text).elements().some(element => element.checkVisibility())).toBe(true)
}

/** Resolves as soon as a change of the page makes this true, while new buttons are still dim. `expect.poll` may look too late. */
export function asSoonAs(isTrue: () => boolean) {
  return new Promise<void>((done) => {
    const observer = new MutationObserver(check)
    function check() {
      if (!isTrue())
        return
      observer.disconnect()
      done()
    }
    observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true })
    check()
  })
}

/** Taps the right half of the element. 300 ms later, taps the same place again, whatever is there. */
export async function doubleTap(target: Locator) {
  await expect.element(target).toBeVisible()
  const secondTap = new Promise<void>(done => addEventListener('click', ({ clientX, clientY }) => setTimeout(() => {
    document.elementFromPoint(clientX, clientY)!.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1, clientX, clientY }))
    done()
  }, 300), { capture: true, once: true }))
  const { width, height } = target.element().getBoundingClientRect()
  await target.click({ position: { x: width * 3 / 4, y: height / 2 } })
  await secondTap
}

/** Touches the element at the first position, moves through the others and lets go at the last. */
export function drag(target: Element, ...places: [clientX: number, clientY: number][]) {
  const send = (type: string, [clientX, clientY]: typeof places[0]) => {
    const changedTouches = [new Touch({ identifier: 1, target, clientX, clientY })]
    target.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, touches: type === 'touchend' ? [] : changedTouches, changedTouches }))
  }
  send('touchstart', places[0])
  places.slice(1).forEach(place => send('touchmove', place))
  send('touchend', places.at(-1)!)
}

/** The user whom `signedIn: true` signs in. */
export const me = (world: World) => world.users[0]
export const person = (world: World, nickName: string) => world.users.find(user => user.nickName === nickName)!
