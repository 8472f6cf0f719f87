import { route, screen, visit } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { h, nextTick, ref } from 'vue'
import { pressBack } from '@/shell/backPress'
import BottomSheet from './bottom-sheet.vue'

it('the back key closes what was opened last; some screens it leaves whatever is open', async () => {
  const open = ref<string[]>([])
  await visitHost(() => ['甲', '乙', '丙'].map(title => h(BottomSheet, {
    title,
    show: open.value.includes(title),
    unguarded: title === '丙',
    onClose: () => open.value = open.value.filter(other => other !== title),
  })))
  open.value = ['乙']
  await expect.element(screen().getByRole('dialog', { name: '乙' })).toBeVisible()
  open.value = ['乙', '甲', '丙']
  await expect.element(screen().getByRole('dialog', { name: '甲' })).toBeVisible()
  pressBack()
  expect(open.value).toEqual(['乙', '丙'])
  await nextTick()
  pressBack()
  expect(open.value).toEqual(['丙'])
  await nextTick()
  pressBack()
  expect(route()).toBe('pages/tabbar/local')

  await visit('/pages/rechargeAmount/index', { signedIn: true })
  await screen().getByRole('button', { name: '确认充值' }).click()
  await expect.element(screen().getByRole('dialog', { name: '收银台' })).toBeVisible()
  pressBack()
  expect(route()).toBe('pages/tabbar/local')
})
