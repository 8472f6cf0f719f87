import type { World } from '@sandbox/world'
import { expect } from 'vitest'
import { page } from 'vitest/browser'
import { screen } from './app'

// What a person finds on the screen in front, by the words that they read: all of them, or a pattern for a part.

export const button = (name: string | RegExp) => screen().getByRole('button', { name, exact: true })
export const tab = (name: string | RegExp) => screen().getByRole('tab', { name, exact: true })
export const field = (placeholder: string) => screen().getByPlaceholder(placeholder)
export const sheet = (title?: string | RegExp) => screen().getByRole('dialog', { name: title })
/** What the app asks or has to say, whatever screen lies below. */
export const dialog = page.getByRole('alertdialog')
export const answer = (name?: string) => dialog.getByRole('button', { name, exact: true }).click()
/** A line to tap, by a part of what stands in it. */
export const row = (text: string | RegExp) => button(new RegExp(text))

/** A message that comes and goes. An earlier one may still be fading. */
export const tells = (text: string) => expect.poll(() => page.getByText(text).elements().some(element => element.checkVisibility())).toBe(true)

/** A finger goes down at the first of these places, moves on to the others, and lets go at the last. */
export function drag(target: Element, ...places: [clientX: number, clientY: number][]) {
  const send = (type: string, [clientX, clientY]: typeof places[0]) => {
    const changedTouches = [new Touch({ identifier: 1, target, clientX, clientY })]
    target.dispatchEvent(new TouchEvent(type, { bubbles: true, cancelable: true, touches: type === 'touchend' ? [] : changedTouches, changedTouches }))
  }
  send('touchstart', places[0])
  places.slice(1).forEach(place => send('touchmove', place))
  send('touchend', places.at(-1)!)
}

/** Who is signed in, unless a test says otherwise. */
export const me = (world: World) => world.users[0]
export const person = (world: World, nickName: string) => world.users.find(user => user.nickName === nickName)!
