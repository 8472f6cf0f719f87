/*
 * Checks that deleting a work from a partly loaded list doesn't make the next one get lost.
 */
import { createWorld } from '@sandbox/world'
import { screen, visit } from '@tests/app'
import { button, expectMessage } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'

it('loads the next work after one is deleted', async () => {
  const world = createWorld()
  const [first] = world.articles
  // Falling times keep the works in numerical order. With 20 shown at first, deleting the third
  // moves number 21 into the part already loaded, where simply asking for the next page would miss
  // it.
  world.articles = Array.from({ length: 21 }, (_, index) => ({ ...first, id: index + 1, userId: 1001, title: `第${index + 1}篇`, time: -index }))
  await visit('/pages/mine/issue/index', { world, signedIn: true })
  // The exact match excludes the edit button, whose name also contains the title.
  const work = (number: number) => screen().getByRole('button', { name: `第${number}篇`, exact: true })
  await expect.element(work(20)).toBeInTheDocument()
  expect(work(21).elements()).toEqual([])

  await button('编辑或删除第3篇').click()
  await page.getByText('删除', { exact: true }).click()
  await expectMessage('已删除')
  await expect.element(work(21)).toBeInTheDocument()
  expect(work(3).elements()).toEqual([])
})
