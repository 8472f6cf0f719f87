/*
 * Walks through the two warehouse screens as a visitor who hasn't signed in: one lists regional
 * specialties by landform, the other a mall category with subcategories. Besides the cards on
 * show, the tests read the recorded request inputs, because the same cards can result from
 * different requests. A card's button leads to the login page on the first screen, but to the
 * goods page from the mall list.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, tab } from '@tests/person'
import { expect, it } from 'vitest'

const COUNTY = '/app/region/appRegionGoods/selectGoodsByCity'
const MALL = '/app/mall/mallPageGoods'
const LANDFORMS = '/app/sys/sysPlate/selectList'

const field = () => screen().getByRole('searchbox')
const cards = () => Array.from((screen().element() as HTMLElement).querySelectorAll<HTMLElement>('.waterfall-card'))
const names = () => cards().map(card => card.textContent).join()

async function search(text: string) {
  // The field is read-only at times, for instance until the screen has loaded, and can't be filled
  // before that ends.
  await expect.element(field()).not.toHaveAttribute('readonly')
  await field().fill(text)
  await button('搜索').click()
}

it('shows the specialties of a landform and searches them', async () => {
  const world = createWorld()
  world.fault(LANDFORMS, { lost: true })
  await visit('/pages/cloudWarehouse/specialty?id=specialty&title=特产云仓', { world })
  await button('重新加载').click()
  await expect.poll(names).toContain('云雾绿茶')

  // Holds back the reply for 高原 while 山川 is chosen and shown, so that the older request is
  // answered last.
  const releaseReply = world.holdReply(COUNTY)
  await tab('高原').click()
  await tab('山川').click()
  await expect.poll(names).toContain('云雾绿茶')
  releaseReply()
  await expect.element(field()).not.toHaveAttribute('readonly')
  await field().fill('绿茶')
  // Tapping the tab again searches with the typed text, without the search button.
  await tab('山川').click()
  await expect.poll(() => cards().length).toBe(1)
  await search('菇')
  await expect.poll(() => cards().length).toBe(1)
  // Both searches leave one card, so the count alone can't show that the second one was made.
  expect(world.requestInputs(COUNTY).at(-1)).toMatchObject({ name: '菇' })

  cards()[0].querySelector('button')!.click()
  await expect.poll(route).toBe('pages/login/login')
})

it('shows a mall category with its subcategories to a visitor', async () => {
  const world = await visit('/pages/cloudWarehouse/buyGoods?id=5100&title=食品云仓')
  await expect.element(screen().getByRole('searchbox', { name: '搜索食品云仓' })).toBeVisible()
  await search('咖啡')
  await expect.poll(() => cards().length).toBe(1)
  await button('面包糕点').click()

  await expect.poll(route).toBe('pages/buyGoods/typeGoods/list')
  await expect.element(screen().getByRole('heading', { name: '面包糕点' })).toBeVisible()
  await expect.poll(() => cards().length).toBeGreaterThan(0)
  // The list asks with the subcategory's id 5105, not 5100 from the address. A leftover `name`
  // from the search for 咖啡 would break this match.
  expect(world.requestInputs(MALL)).toContainEqual({ page: '1', pageSize: '10', mallCategoryId: '5105' })
  cards()[0].querySelector('button')!.click()
  await expect.poll(route).toBe('pages/buyGoods/goods/detail')
})
