import { expect, it } from 'vitest'
import { openLayer } from './layers'

it('what has just opened takes no taps for a moment', async () => {
  const below = document.body.appendChild(document.createElement('button'))
  below.style.cssText = 'position: fixed; inset: 0'
  const reached = () => document.elementFromPoint(100, 100) === below
  const close = openLayer(() => {})
  expect(reached()).toBe(false)
  await expect.poll(reached).toBe(true)
  close()
  expect(reached()).toBe(false)
  below.remove()
})
