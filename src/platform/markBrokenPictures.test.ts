/*
 * Takes one picture from no address through a broken one to a good one, and reads the computed
 * `content`, which is `normal` while no placeholder shows.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { h, ref } from 'vue'

it('shows a placeholder for a missing or broken picture', async () => {
  const address = ref<string>()
  await visitHost(() => h('main', h('img', { src: address.value, alt: '' })))
  const picture = () => getComputedStyle(screen().getByRole('main').element().firstElementChild!).content
  expect(picture()).toContain('article-default-img')
  address.value = 'data:image/png;base64,none'
  // Any address ends the placeholder for a missing one; the next appears only after loading has
  // failed.
  await expect.poll(picture).toBe('normal')
  await expect.poll(picture).toContain('article-default-img')
  address.value = '/static/logo/logo.png'
  await expect.poll(picture).toBe('normal')
})
