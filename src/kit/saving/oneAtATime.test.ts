/*
 * Holds an action open to compare the tapped button's animation with its neighbour's, then follows
 * a second button through both locks: the running key and the dimming afterwards.
 */
import { visitHost } from '@tests/host'
import { button } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { oneAtATime } from './oneAtATime'

it('makes a tapped button pulse until its action ends', async () => {
  let end = () => {}
  const act = oneAtATime(() => new Promise<void>(resolve => end = resolve))
  await visitHost(() => [h('button', { onClick: () => act() }, h('span', '收藏')), h('button', '分享')])
  const animation = (name: string) => getComputedStyle(button(name).element()).animationName
  await button('收藏').click()
  expect([animation('收藏'), animation('分享')]).toEqual(['busy', 'none'])
  end()
  await expect.poll(() => animation('收藏')).toBe('none')
})

it('saves once after a double tap', async () => {
  const save = vi.fn(async () => {})
  const button = document.body.appendChild(document.createElement('button'))
  button.addEventListener('click', oneAtATime(save))
  button.click()
  // No microtask runs between these two calls, so `save` is still under way and its key blocks
  // this click.
  button.click()
  await expect.poll(() => button.ariaDisabled).toBe('true')
  // The key is already gone here. The capturing listener that `dim` adds for 500 ms swallows this
  // click.
  button.click()
  expect(save).toHaveBeenCalledOnce()
  await expect.poll(() => button.ariaDisabled).toBe(null)
  button.click()
  expect(save).toHaveBeenCalledTimes(2)
  button.remove()
})
