/*
 * Opens the category picker through `$askPage` and checks what it hands back. Both tests of a
 * choice start from 床品: first it is hidden by a search, then it has become invalid.
 */
import { route, screen } from '@tests/app'
import { button, expectMessage } from '@tests/person'
import { SHOP, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'

const PICKER = 'pages/sellerManage/eCommerce/goods/editGoods/custom/storeType'
async function search(text: string) {
  await screen().getByRole('searchbox').fill(text)
  await button('搜索').click()
}

it('keeps the choice during a search and drops categories that became invalid', async () => {
  const world = await visitBackOffice('eCommerce/goods/list')
  await expect.element(button('床品')).toBeVisible()
  // Not awaited here: the promise settles only after the choice is confirmed below.
  const kept = $askPage(`/${PICKER}`, { id: 3202, name: '床品' })
  await expect.poll(route).toBe(PICKER)
  await search('厨')
  await expect.element(button('床品')).not.toBeInTheDocument()
  await button('确认选择').click()
  expect(await kept).toEqual({ id: 3202, name: '床品' })
  await expect.poll(route).not.toBe(PICKER)

  // With a subcategory, 床品 can no longer be chosen itself. The old choice is therefore refused
  // until 四件套 is picked.
  world.shops.find(({ id }) => id === SHOP)!.categories[1].child.push({ id: 1, name: '四件套' })
  const other = $askPage(`/${PICKER}`, { id: 3202, name: '床品' })
  await expect.poll(route).toBe(PICKER)
  await expect.element(button('床品')).toBeVisible()
  await button('确认选择').click()
  await expectMessage('请选择本店分类')
  await button('床品').click()
  await screen().getByRole('radio', { name: '四件套' }).click()
  // A tap on the name only opens a category.
  await button('收纳香氛').click()
  await button('确认选择').click()
  expect(await other).toEqual({ id: 1, name: '四件套' })
})
