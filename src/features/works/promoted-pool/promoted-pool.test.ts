/*
 * Checks how the picker for promoted goods limits a selection to the user's quota. `openPicker`
 * sets the quota in the server's reply, opens the picker from another page with goods already
 * chosen, and waits until the quota shows. The tests then tap checkboxes and read the count or the
 * answer that the picker returns.
 */
import type { PromotedCard } from '@/records/goods'
import { route, screen, visit } from '@tests/app'
import { expect, it } from 'vitest'

const PICKER = 'pages/creationVideo/goods'

async function openPicker(quota: number, ...chosen: Partial<PromotedCard>[]) {
  const world = await visit('/pages/tabbar/mine', { signedIn: true })
  // Has to be set before the picker opens and asks for the quota.
  world.fault('/app/commerce/commerceShop/commerceShopOperate', { data: { commerceNum: quota } }, 9)
  const answer = $askPage<PromotedCard[]>(`/${PICKER}`, chosen)
  await expect.poll(route).toBe(PICKER)
  await expect.element(screen().getByText(`/可选${quota}`)).toBeVisible()
  const mark = (name: string) => screen().getByRole('checkbox', { name })
  // `answer` is still pending here. Returned inside an object, it isn't awaited along with
  // `openPicker`, which would otherwise wait for a confirmation that comes later.
  return { answer, mark }
}

it('keeps the order of selection and stops at the quota', async () => {
  const { answer, mark } = await openPicker(2)
  await mark('开化山茶油').click()
  await screen().getByPlaceholder('搜索商品关键词查找商品').fill('笋干')
  await screen().getByRole('button', { name: '搜索' }).click()
  await screen().getByRole('button', { name: /查看天目山笋干/ }).click()
  await expect.poll(route).toBe('pages/creationVideo/goodsDetail')
  await screen().getByRole('button', { name: '(未选择带货)确认带货' }).click()
  await expect.poll(route).toBe(PICKER)
  await expect.element(mark('天目山笋干')).toBeChecked()

  // Clearing the search brings back the other goods. Two are selected by now, so the tap on a
  // third must have no effect.
  await screen().getByPlaceholder('搜索商品关键词查找商品').fill('')
  await screen().getByRole('button', { name: '搜索' }).click()
  await mark('庆元段木花菇').click()
  await expect.element(mark('庆元段木花菇')).not.toBeChecked()
  await screen().getByRole('button', { name: '(已选2/可选2) 确认带货' }).click()
  expect((await answer)!.map(({ name }) => name.slice(0, 4))).toEqual(['开化山茶', '天目山笋'])
})

it('only allows deselecting above the quota', async () => {
  // Starts with two goods selected where one is allowed, with one id as a number and the other as
  // a string.
  const { mark } = await openPicker(1, { shopId: 1 }, { shopId: '60010' })
  await expect.element(mark('桐庐高山云雾绿茶')).toBeChecked()
  await mark('开化山茶油').click()
  await mark('桐庐高山云雾绿茶').click()
  await mark('开化山茶油').click()
  await expect.element(screen().getByText('已选1/可选1')).toBeVisible()
  await expect.element(mark('桐庐高山云雾绿茶')).not.toBeChecked()
})

it('applies the quota to goods selected before it has loaded', async () => {
  const world = await visit('/pages/tabbar/mine', { signedIn: true })
  let releaseReply = () => {}
  // The reply is held back until `releaseReply` is called. `openPicker` can't be used here,
  // because it waits for the quota to show.
  world.fault('/app/commerce/commerceShop/commerceShopOperate', { data: { commerceNum: 1 }, delay: new Promise<void>(answer => releaseReply = answer) })
  void $askPage(`/${PICKER}`, [])
  await expect.poll(route).toBe(PICKER)
  const mark = (name: string) => screen().getByRole('checkbox', { name })
  await mark('桐庐高山云雾绿茶').click()
  // The second tap undoes the first, so only the next product counts towards the quota of 1.
  await mark('桐庐高山云雾绿茶').click()
  await mark('开化山茶油').click()
  releaseReply()
  await expect.element(screen().getByText('已选1/可选1')).toBeVisible()
})
