/*
 * Checks the order in which the back button works: the first press closes the open sheet and stays
 * on the host screen, the second leaves it.
 */
import { route, screen, settled } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { closeOnBackPress } from '@/kit/screen/closeOnBackPress'
import MHeader from './m-header.vue'

it('the back button closes an open sheet before it leaves the screen', async () => {
  const open = ref(true)
  await visitHost(defineComponent({
    setup() {
      closeOnBackPress(() => open.value, () => open.value = false)
      return () => h(MHeader, { title: '编辑' })
    },
  }))
  const back = () => screen().getByRole('button', { name: '返回' }).click()
  await back()
  expect(open.value).toBe(false)
  // Waits first, so that a navigation begun by the tap would show in the route.
  await settled()
  expect(route()).toBe('pages/host')
  await back()
  await expect.poll(route).toBe('pages/tabbar/local')
})
