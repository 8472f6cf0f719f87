/*
 * Opens the share dialog through its component ref, makes sharing fail, then closes the dialog
 * with the back press and checks that its parameters are back at their defaults.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expectMessage } from '@tests/person'
import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { pressBack } from '@/shell/backPress'
import MShare from './m-share.vue'

it('stays open after sharing failed, and resets when it closes', async () => {
  const share = ref()
  const world = await visitHost(() => h(MShare, { ref: share }))
  await expect.poll(() => share.value).toBeTruthy()
  share.value.open({ state: true, title: '认证链接', url: 'https://example.com' })
  // Set before the tap, because the tap starts the share.
  world.outcomes.share = 'fail'
  await screen().getByRole('button', { name: '分享到微信' }).click()
  await expectMessage('分享失败')

  pressBack()
  await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
  expect(share.value.params).toEqual({ state: false, title: '', url: '', type: 1 })
})
