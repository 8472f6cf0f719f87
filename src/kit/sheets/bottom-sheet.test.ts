/*
 * Mounts sheets in a bare host screen to check how they stack, both for the back key and for the
 * eye. In the first test the host owns the open state: a sheet only emits `close`, and the host
 * takes its title out of the list.
 */
import { route, screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { h, nextTick, ref } from 'vue'
import MHeader from '@/kit/frame/m-header.vue'
import { pressBack } from '@/shell/backPress'
import BottomSheet from './bottom-sheet.vue'

it('the back key closes the newest sheet first, then leaves the screen', async () => {
  const open = ref<string[]>([])
  await visitHost(() => ['甲', '乙'].map(title => h(BottomSheet, {
    title,
    show: open.value.includes(title),
    onClose: () => open.value = open.value.filter(other => other !== title),
  })))
  // 乙 is rendered after 甲 but opened before it, so the first back press shows that the order of
  // opening counts, not the order of rendering.
  open.value = ['乙']
  await expect.element(screen().getByRole('dialog', { name: '乙' })).toBeVisible()
  open.value = ['乙', '甲']
  await expect.element(screen().getByRole('dialog', { name: '甲' })).toBeVisible()
  pressBack()
  expect(open.value).toEqual(['乙'])
  // The closed sheet learns of its new `show` only when the host renders again; a press before
  // that would still meet it as open.
  await nextTick()
  pressBack()
  expect(open.value).toEqual([])
  await nextTick()
  pressBack()
  expect(route()).toBe('pages/tabbar/local')
})

it('a sheet inside a sticky bar covers the header', async () => {
  await visitHost(() => [
    h(MHeader, { title: '下面' }),
    h('div', { class: 'sticky z-10' }, h(BottomSheet, { title: '上面', show: true })),
  ])
  await expect.element(screen().getByRole('dialog', { name: '上面' })).toBeVisible()
  const { x, y } = screen().getByText('下面').element().getBoundingClientRect()
  // The title's corner lies beside the dialog, so the topmost element there must be the layer
  // around the dialog, not the header.
  await expect.poll(() => document.elementFromPoint(x, y)).toBe(screen().getByRole('dialog', { name: '上面' }).element().parentElement)
})
