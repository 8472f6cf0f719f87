/*
 * Expects a full-screen button to be out of reach right after a layer opens, within reach a little
 * later, and out of reach again right after the layer closes.
 */
import { expect, it } from 'vitest'
import { openLayer } from './layers'

it('a new layer blocks taps for a moment', async () => {
  const below = document.body.appendChild(document.createElement('button'))
  below.style.cssText = 'position: fixed; inset: 0'
  const isReached = () => document.elementFromPoint(100, 100) === below
  const close = openLayer(() => {})
  expect(isReached()).toBe(false)
  await expect.poll(isReached).toBe(true)
  close()
  expect(isReached()).toBe(false)
  below.remove()
})
