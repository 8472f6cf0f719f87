import { route, screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { h, nextTick, ref } from 'vue'
import { pressBack } from '@/shell/backPress'
import BottomSheet from './bottom-sheet.vue'

it('the back key closes what was opened last, and leaves a screen with nothing open', async () => {
  const open = ref<string[]>([])
  await visitHost(() => ['甲', '乙'].map(title => h(BottomSheet, {
    title,
    show: open.value.includes(title),
    onClose: () => open.value = open.value.filter(other => other !== title),
  })))
  open.value = ['乙']
  await expect.element(screen().getByRole('dialog', { name: '乙' })).toBeVisible()
  open.value = ['乙', '甲']
  await expect.element(screen().getByRole('dialog', { name: '甲' })).toBeVisible()
  pressBack()
  expect(open.value).toEqual(['乙'])
  await nextTick()
  pressBack()
  expect(open.value).toEqual([])
  await nextTick()
  pressBack()
  expect(route()).toBe('pages/tabbar/local')
})
