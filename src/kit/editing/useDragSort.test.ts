/*
 * Checks `useDragSort` in a real browser, on a list of four items that also have sort buttons.
 * `openList` shows the list, and `drag` plays a finger on it with pointer events. Drags and
 * buttons both report to `moved`, which hands the positions to the test's own `reorder`. So a test
 * decides what happens to the data, and can compare it with what the list shows.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import Sortable from 'sortablejs'
import { expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { defineComponent, h, ref } from 'vue'
import SortButtons from '@/kit/fields/sort-buttons.vue'
import { useDragSort } from './useDragSort'

const wait = (time: number) => new Promise(done => setTimeout(done, time))

async function openList(reorder: (rows: string[], oldIndex: number, newIndex: number) => void) {
  const rows = ref(['甲', '乙', '丙', '丁'])
  const moved = vi.fn(({ oldIndex, newIndex }) => reorder(rows.value, oldIndex, newIndex))
  const tapped = vi.fn()
  await visitHost(defineComponent(() => {
    useDragSort('goodsManageSortList', moved)
    // The `ref` and the `sort-class` must match the entry `goodsManageSortList` in `LISTS`, or
    // nothing can be dragged.
    return () => h('ul', { ref: 'goodsManageSortList' }, rows.value.map((name, index) =>
      h('li', { key: name, class: 'sort-class relative h-100', onClick: tapped }, [name, h(SortButtons, { index, count: 4, onMove: moved })])))
  }))
  await expect.poll(() => screen().getByRole('listitem').elements()).toHaveLength(4)
  // The drag library loads after the list is shown.
  await expect.poll(() => Sortable.get(screen().getByRole('list').element() as HTMLElement)).toBeDefined()
  // The first child is the item's name; the text of the whole item would include that of the
  // buttons.
  const shown = () => screen().getByRole('listitem').elements().map(item => item.firstChild!.textContent).join('')
  return { moved, tapped, shown }
}

/** Presses one item for some ms, and drags it to the place of another. */
async function drag(from: number, to: number, pressTime: number) {
  // Measured before the press, because items may change places during the drag.
  const places = screen().getByRole('listitem').elements().map((item) => {
    const { x, y, height } = item.getBoundingClientRect()
    return { clientX: x + 20, clientY: y + height / 2 }
  })
  // The event goes to whatever lies on top at that point, as with a real finger, so a bar can get
  // in the way.
  const finger = (type: string, place: number) => document.elementFromPoint(places[place].clientX, places[place].clientY)!
    .dispatchEvent(new PointerEvent(type, { bubbles: true, cancelable: true, pointerType: 'touch', isPrimary: true, ...places[place] }))
  // The screen takes no taps while it opens.
  await expect.poll(() => screen().element().contains(document.elementFromPoint(places[from].clientX, places[from].clientY))).toBe(true)
  finger('pointerdown', from)
  await wait(pressTime)
  const step = Math.sign(to - from)
  // Passes the places one by one: from 0 to 2, the finger moves to 1 and then to 2.
  for (let place = from + step; place !== to + step; place += step) {
    finger('pointermove', place)
    await wait(120)
  }
  finger('pointerup', to)
  await wait(50)
}

it('reports a drag once and shows the order of the screen\'s data', async () => {
  // Moving 甲 from 0 to 2 shifts the items between, while a swap leaves 乙 in the middle.
  const move = (rows: string[], oldIndex: number, newIndex: number) => rows.splice(newIndex, 0, ...rows.splice(oldIndex, 1))
  const swap = (rows: string[], oldIndex: number, newIndex: number) => [rows[oldIndex], rows[newIndex]] = [rows[newIndex], rows[oldIndex]]
  // The last `reorder` changes nothing, so the dragged item must return to its old place in the
  // DOM.
  for (const [reorder, expected] of [[move, '乙丙甲丁'], [swap, '丙乙甲丁'], [() => {}, '甲乙丙丁']] as const) {
    const { moved, shown } = await openList(reorder)
    await drag(0, 2, 300)
    expect(moved.mock.calls).toEqual([[{ oldIndex: 0, newIndex: 2 }]])
    await expect.poll(shown).toBe(expected)
  }
})

it('drags an item to a place below a fixed bar', async () => {
  const { moved } = await openList(() => {})
  const bar = screen().element().querySelector('.screen-scroll')!.appendChild(document.createElement('footer'))
  const { bottom } = screen().getByRole('listitem').nth(1).element().getBoundingClientRect()
  // The bar reaches from the end of the second item to the bottom of the screen, so it covers
  // place 2, where the drag ends.
  bar.style.cssText = `position: fixed; inset: ${bottom}px 0 0`
  await drag(0, 2, 300)
  expect(moved.mock.calls).toEqual([[{ oldIndex: 0, newIndex: 2 }]])
})

it('drags nothing without a long press', async () => {
  const { moved } = await openList(() => {})
  // 50 ms is shorter than the `delay` of 200 ms, so the press doesn't begin a drag.
  await drag(0, 2, 50)
  expect(moved).not.toHaveBeenCalled()
})

it('moves an item by keyboard up to the end of the list', async () => {
  const { tapped, shown } = await openList((rows, oldIndex, newIndex) => rows.splice(newIndex, 0, ...rows.splice(oldIndex, 1)))
  const [, second] = screen().getByRole('button', { name: '上移' }).elements() as HTMLElement[]
  second.focus()
  // The first Enter moves 乙 from 1 to 0, and the second must change nothing, because 乙 is first by
  // then.
  await userEvent.keyboard('{Enter}{Enter}')
  await expect.poll(shown).toBe('乙甲丙丁')
  // The focus stays on the same button after the move, so a keyboard user can go on from there.
  expect(document.activeElement).toBe(second)
  // A press of a sort button must not count as a tap on the item around it.
  expect(tapped).not.toHaveBeenCalled()
})
