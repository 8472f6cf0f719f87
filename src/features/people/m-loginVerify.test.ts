/*
 * Drives the slider puzzle in a real browser, by mouse and by keyboard. Each test fixes
 * `Math.random` before opening the dialog, so that the gap's place is known, and then looks at
 * what `onResult` received.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import MLoginVerify from './m-loginVerify.vue'

/**
 * Returns only once the slider has the focus, because the keyboard tests send their keys straight
 * to it.
 */
async function openCheck() {
  const result = vi.fn()
  const check = ref()
  await visitHost(() => h(MLoginVerify, { ref: check, onResult: result }))
  await expect.poll(() => check.value).toBeTruthy()
  check.value.show()
  await expect.element(screen().getByRole('slider')).toHaveFocus()
  return result
}

/**
 * Drops at a point relative to the dialog. With the knob 30 pixels inside it and a distance of
 * 121, x is 30 + 10 + 121 = 161, so the pointer travels exactly 121 pixels sideways.
 */
async function dragBy(distance: number) {
  const box = screen().getByRole('dialog')
  const knob = screen().getByRole('slider')
  const [from, within] = [knob, box].map(locator => locator.element().getBoundingClientRect())
  await userEvent.dragAndDrop(knob, box, {
    sourcePosition: { x: 10, y: 10 },
    targetPosition: { x: from.x - within.x + 10 + distance, y: from.y - within.y + 10 },
  })
}

it('accepts a distance of five pixels and shows a new puzzle beyond it', async () => {
  // The gap lies 125 pixels from the left.
  vi.spyOn(Math, 'random')
  // 119 and 131 miss 125 by six pixels, 121 and 129 by four.
  for (const [distance, passes] of [[119, false], [131, false], [121, true], [129, true]] as const) {
    vi.mocked(Math.random).mockReturnValue(0.1)
    const result = await openCheck()
    const gap = () => document.querySelector<HTMLElement>('.gap')?.style.left
    const before = gap()
    // Another value for the next puzzle: with 0.1 again, its gap wouldn't move and the check for a
    // new one would fail.
    vi.mocked(Math.random).mockReturnValue(0.9)
    await dragBy(distance)
    expect(result.mock.calls, `${distance}`).toEqual(passes ? [[true]] : [])
    await (passes ? expect.poll(gap).toBeUndefined() : expect.poll(gap).not.toBe(before))
    expect(screen().getByRole('dialog').elements()).toHaveLength(passes ? 0 : 1)
  }
})

it('can be solved with the arrow keys and the enter key', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.1)
  const result = await openCheck()
  // The second Enter proves that a solved puzzle reports once.
  await userEvent.keyboard('{ArrowRight>24/}{Enter}{Enter}')
  expect(result).toHaveBeenCalledExactlyOnceWith(true)
})

it('reports nothing after it was closed, also during the fade-out', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.1)
  const result = await openCheck()
  // These are the moves that solve the puzzle above, so only the closing can keep Enter from
  // reporting.
  await userEvent.keyboard('{ArrowRight>24/}{Escape}{Enter}')
  expect(result).not.toHaveBeenCalled()
})
