import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { drag, expectMessage, me } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const CHANGE = '/app/region/appRegionGoodsCart/updateCartNum'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
})

/** Opens a cart with these lines: goods name → shop id, price in cents, quantity. */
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
const expectTotal = (amount: string) => expect.element(screen().getByText(`合计 ￥${amount}`).first()).toBeVisible()
const checkOut = () => screen().getByRole('button', { name: '结算' }).first().click()
const orderedNames = () => JSON.parse(localStorage.getItem('cartOrderGoodsInfo') ?? '[]').map(({ name }: { name: string }) => name)
const swipe = (element: Element, distance: number) => drag(element, [300, 0], [300 + distance, 0])

it('sums up and orders the chosen lines of one kind', async () => {
  await openCart({ 绿茶: [3001, 1250, 3], 笋干: [3001, 10, 1], 鱼干: [3003, 3690, 1], 汽水: [3010, 350, 2], 豆浆: [3011, 300, 1] })
  await expectTotal('74.50')
  await mark('鱼干').click()
  await expectTotal('37.60')
  await mark('绿茶').click()
  await mark('绿茶').click()
  await checkOut()
  await expect.poll(route).toBe('pages/mine/cart/order')
  expect(orderedNames()).toEqual(['笋干', '绿茶'])
})

it('orders convenience goods from one store at a time', async () => {
  await openCart({ 汽水: [3010, 350, 2], 豆浆: [3011, 300, 1] })
  expect(screen().getByText('全选').query()).toBeNull()
  await expectTotal('0.00')
  await checkOut()
  await expectMessage('请选择购买商品~')

  await mark('豆浆').click()
  ;(mark('汽水').element() as HTMLElement).click()
  await expectMessage('每次只能结算一家店的商品')
  await tap('豆浆', '增加')
  await expectTotal('6.00')
  await checkOut()
  await expect.poll(route).toBe('pages/mine/cart/bldorder')
  expect(location.hash).toContain('id=3011')
  expect(orderedNames()).toEqual(['豆浆'])
})

it('orders the last quantity after fast taps', async () => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  await mark('笋干').click()
  const releaseReply = world.holdReply(CHANGE)
  await tap('绿茶', '增加')
  await expect.element(count('绿茶')).toHaveTextContent('2')
  for (const button of ['增加', '增加', '减少', '增加'])
    await tap('绿茶', button)
  await expectTotal('40.00')
  await checkOut()
  await new Promise(resolve => setTimeout(resolve, 400))
  expect(route()).toBe('pages/mine/cart/index')

  releaseReply()
  await expect.poll(route).toBe('pages/mine/cart/order')
  const [{ cartId }] = world.cart
  expect(world.requestInputs(CHANGE)).toEqual([{ id: cartId, number: 2 }, { id: cartId, number: 4 }])
  expect(world.cart.map(({ number }) => number)).toEqual([4, 1])
  // The unchosen line stays unchosen, though the cart has reloaded.
  expect(orderedNames()).toEqual(['绿茶'])
})

it.each([
  ['sold out', () => world.goods.forEach(({ specs }) => specs[0].stock = 0), '商品库存不足', '1', '10.00'],
  ['less than one', undefined, '至少购买一件', '1', '10.00'],
  ['lost reply', () => world.fault(CHANGE, { lost: true, carriedOut: true }), '服务器维护中', '2', '20.00'],
] as const)('restores the server\'s quantity after a failed change: %s', async (reason, prepare, message, number, sum) => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  await mark('笋干').click()
  prepare?.()
  await tap('绿茶', reason === 'less than one' ? '减少' : '增加')
  await expectMessage(message)
  await expect.element(count('绿茶')).toHaveTextContent(number)
  await expectTotal(sum)
})

it('shows the delete button of a line on a swipe', async () => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  const remove = line('笋干').getByRole('button', { name: '删除' })
  await expect.element(remove).not.toBeInViewport()
  swipe(line('笋干').getByText('笋干').element(), -120)
  await remove.click()
  await expect.element(line('笋干')).not.toBeInTheDocument()
  await expectTotal('10.00')
  await expect.poll(() => world.cart).toMatchObject([{ number: 1 }])

  swipe(line('绿茶').getByText('绿茶').element(), -120)
  await line('绿茶').getByRole('button', { name: '删除' }).click()
  await expect.element(screen().getByText('购物车暂无数据')).toBeVisible()
  await expect.poll(() => world.cart).toEqual([])
})

it('removes goods no longer sold when the buyer returns from the checkout', async () => {
  await openCart({ 绿茶: [3001, 1000, 1], 笋干: [3001, 500, 1] })
  await checkOut()
  await expect.poll(route).toBe('pages/mine/cart/order')
  world.goods = world.goods.filter(({ name }) => name !== '绿茶')
  pressBack()
  await expect.element(line('绿茶')).not.toBeInTheDocument()
  await expectTotal('5.00')
})
