/*
 * Checks wallet logs, profit shares, displayed deductions and registration times. Each test
 * creates its own world and changes it freely, then looks at the result through a client request
 * or directly in the world's data.
 */
import { expect, it } from 'vitest'
import { transitionOrder } from '../orders/orders'
import { createClient } from '../testing'
import { createWorld } from '../world'
import { changeBalance } from './wallets'

it('a type filter shows only movements of its own account', async () => {
  const world = createWorld()
  const [user] = world.users
  // Leaves only the two movements below, so the expected lists can be exact.
  world.movements = []
  changeBalance(world, user, 'use', 500, '会员赠送')
  // Both movements have the same title, so only the account in the filter key can tell them apart.
  changeBalance(world, user, 'offset', 900, '会员赠送')
  const ask = createClient(world)
  const { data: { moneyLogTypes: [income] } } = await ask('/userTake/userMoneyIndexV2', { type: '3-1' }, 'GET')
  expect(income.subs).toMatchObject([{ lable: '会员赠送' }])
  // Sends no account codes, so movements of all accounts are candidates and the key alone must
  // exclude the 5 yuan of `use`.
  const { data: { datas } } = await ask('/money/moneyLogType', { type: income.code, code: income.subs[0].code }, 'GET')
  expect(datas).toMatchObject([{ price: 9 }])
})

it('pays the members of a unit when their project is redeemed', () => {
  const world = createWorld()
  const order = world.orders.find(({ kind, status }) => kind === 'project' && status === 30)!
  const [line] = order.lines
  const [first, second] = world.users
  world.refunds = []
  // A single unit with two seats makes the payments predictable; its remaining fields come from a
  // seeded unit.
  world.units = [{ ...world.units[0], seats: [{ userId: first.id, role: 1, time: 0 }, { userId: second.id, role: 3, time: 0 }], projects: [{ projectId: line.goodsId, time: 0 }] }]
  // Remembers the length of the log, so that only movements added by the transition are compared.
  const before = world.movements.length
  transitionOrder(world, order, 'receive')
  // In cents: a total of 10,000 pays 300 to the first member and 400 to the second.
  const price = line.price * line.count
  expect(world.movements.slice(before)).toMatchObject([
    { userId: first.id, account: 'projectPrice', title: '管理分润', cents: Math.round(price * 0.03) },
    { userId: second.id, account: 'projectPrice', title: '销售分润', cents: Math.round(price * 0.04) },
  ])
})

it('limits the shown deduction to the account balance', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ kind, specs }) => kind === 'area' && specs[0].deductible > 400)!
  // 70 cents is below the goods' own limit of more than 400, so the reply must show the balance,
  // 0.7 yuan.
  world.users[0].wallet.offset = 70
  const { data } = await createClient(world)('/region/appRegionGoods/selectGoodsById', { id: goods.id }, 'GET')
  expect(JSON.stringify(data)).toContain('"dePrice":0.7')
})

it('records the registration time of a new user', async () => {
  const world = createWorld()
  world.signIn('19900000001')
  const { data } = await createClient(world)('/data/appDataApproval/queryByTepUser', { tep: '19900000001' }, 'GET')
  expect(Math.abs(data.createTime - world.now())).toBeLessThan(60_000)
})
