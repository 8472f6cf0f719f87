/*
 * Sends taps through the click listener and checks which ones get past it. The tests share the
 * module's state, and `sight.time` is cut to 200 ms to keep the waits short.
 */
import { tapAt } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { sight, underFinger, untilSeen } from './finger'

function show(name: string) {
  const button = document.body.appendChild(document.createElement('button'))
  button.textContent = name
  return button
}

beforeEach(() => void (sight.time = 200))

it('what has had its time to be seen takes a tap at once', async () => {
  tapAt(40, 300, show('再次购买'))
  const settle = underFinger()
  await untilSeen()
  settle()
  expect(tapAt(40, 300, show('删除商品'))).toBe(true)
})

it('a late answer holds up the place of the tap that asked for it, not where the person has gone on meanwhile', async () => {
  tapAt(40, 300, show('关注'))
  const settle = underFinger()
  tapAt(40, 500, show('选规格'))
  await new Promise(done => setTimeout(done, sight.time))
  // The 200 ms of the second tap, at y 500, are over by now, while this call starts new ones for
  // the first tap, at y 300.
  settle()
  expect([tapAt(40, 500, show('红茶')), tapAt(40, 300, show('联系商家'))]).toEqual([true, false])
})
