import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { drag, me } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const CHANGE = '/app/region/appRegionGoodsCart/updateCartNum'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
})

/** Puts goods into the cart by name: from which shop, at how many cents, how many. */
async function openCart(lines: Record<string, [shopId: number, cents: number, number: number]>) {
  world.cart = Object.entries(lines).map(([name, [shopId, price, number]], index) => {
    const goods = world.goods.filter(goods => goods.shopId === shopId)[index]
    Object.assign(goods, { name })
    Object.assign(goods.specs[0], { price, stock: 9 })
    return { cartId: world.nextId(), userId: me(world).id, specId: goods.specs[0].id, number }
  })
  await visit('/pages/mine/cart/index', { world, signedIn: true })
  await expect.element(screen().getByText(Object.keys(lines)[0])).toBeVisible()
}

const line = (name: string) => screen().getByRole('group', { name })
const mark = (name: string) => screen().getByRole('checkbox', { name })
const tap = (name: string, button: string) => line(name).getByRole('button', { name: button }).click()
const count = (name: string) => line(name).getByRole('status')
const total = (amount: string) => expect.element(screen().getByText(`合计 ￥${amount}`).first()).toBeVisible()
const settle = () => screen().getByRole('button', { name: '结算' }).first().click()
const handedOver = () => JSON.parse(localStorage.getItem('cartOrderGoodsInfo') ?? '[]').map(({ name }: { name: string }) => name)
const swipe = (element: Element, distance: number) => drag(element, [300, 0], [300 + distance, 0])

it('what is chosen is added up and ordered, shop by shop and kind by kind', async () => {
  await openCart({ 绿茶: [3001, 1250, 3], 笋干: [3001, 10, 1], 鱼干: [3003, 3690, 1], 汽水: [3010, 350, 2], 豆浆: [3011, 300, 1] })
  await total('74.50')
  await mark('鱼干').click()
  await total('37.60')
  await mark('绿茶').click()
  await mark('绿茶').click()
  await settle()
  await expect.poll(route).toBe('pages/mine/cart/order')
  expect(handedOver()).toEqual(['笋干', '绿茶'])
})

it('convenience goods are chosen one by one and fetched at their own shop', async () => {
  await openCart({ 汽水: [3010, 350, 2], 豆浆: [3011, 300, 1] })
  expect(screen().getByText('全选').query()).toBeNull()
  await total('0.00')
  await settle()
  await expect.element(page.getByText('请选择购买商品~')).toBeVisible()

  await mark('豆浆').click()
  ;(mark('汽水').element() as HTMLElement).click()
  await expect.element(page.getByText('每次只能结算一家店的商品')).toBeVisible()
  await tap('豆浆', '增加')
  await total('6.00')
  await settle()
  await expect.poll(route).toBe('pages/mine/cart/bldorder')
  expect(location.hash).toContain('id=3011')
  expect(handedOver()).toEqual(['豆浆'])
})

it('however fast a quantity is tapped, the last wish counts and is what gets ordered', async () => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  await mark('笋干').click()
  const releaseReply = world.holdReply(CHANGE)
  await tap('绿茶', '增加')
  await expect.element(count('绿茶')).toHaveTextContent('2')
  for (const button of ['增加', '增加', '减少', '增加'])
    await tap('绿茶', button)
  await total('40.00')
  await settle()
  await new Promise(resolve => setTimeout(resolve, 400))
  expect(route()).toBe('pages/mine/cart/index')

  releaseReply()
  await expect.poll(route).toBe('pages/mine/cart/order')
  const [{ cartId }] = world.cart
  expect(world.requestInputs(CHANGE)).toEqual([{ id: cartId, number: 2 }, { id: cartId, number: 4 }])
  expect(world.cart.map(({ number }) => number)).toEqual([4, 1])
  // The line that wasn't chosen when it was tapped stays out, though the cart has been read again since.
  expect(handedOver()).toEqual(['绿茶'])
})

it.each([
  ['sold out', () => world.goods.forEach(({ specs }) => specs[0].stock = 0), '商品库存不足', '1', '10.00'],
  ['less than one', undefined, '至少购买一件', '1', '10.00'],
  ['no answer, though it was carried out', () => world.fault(CHANGE, { lost: true, carriedOut: true }), '服务器维护中', '2', '20.00'],
] as const)('a refused quantity goes back to what the server holds: %s', async (reason, prepare, message, number, sum) => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  await mark('笋干').click()
  prepare?.()
  await tap('绿茶', reason === 'less than one' ? '减少' : '增加')
  await expect.element(page.getByText(message)).toBeVisible()
  await expect.element(count('绿茶')).toHaveTextContent(number)
  await total(sum)
})

it('a swipe uncovers the way to delete a line', async () => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  const remove = line('笋干').getByRole('button', { name: '删除' })
  await expect.element(remove).not.toBeInViewport()
  swipe(line('笋干').getByText('笋干').element(), -120)
  await remove.click()
  await expect.element(line('笋干')).not.toBeInTheDocument()
  await total('10.00')
  await expect.poll(() => world.cart).toMatchObject([{ number: 1 }])

  swipe(line('绿茶').getByText('绿茶').element(), -120)
  await line('绿茶').getByRole('button', { name: '删除' }).click()
  await expect.element(screen().getByText('购物车暂无数据')).toBeVisible()
  await expect.poll(() => world.cart).toEqual([])
})

it('what a shop has taken off sale meanwhile is gone when the buyer comes back from the checkout', async () => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  await settle()
  await expect.poll(route).toBe('pages/mine/cart/order')
  world.goods = world.goods.filter(({ name }) => name !== '绿茶')
  pressBack()
  await expect.element(line('绿茶')).not.toBeInTheDocument()
  await total('5.00')
})
