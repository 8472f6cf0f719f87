/*
 * Checks who may act for a company, how one is registered, and how it withdraws money. Each test
 * builds its own world, sends requests as users chosen by phone number, and reads or edits the
 * world's data directly where needed. Steps within a test build on each other, so their order
 * matters.
 */
import { expect, it } from 'vitest'
import { transitionOrder } from '../orders/orders'
import { createClient } from '../testing'
import { MINUTE } from '../time'
import { createWorld } from '../world'

const [OWNER, STRANGER, CASHIER] = ['13800000001', '13800000005', '13800000019']

it('lets only the shop\'s staff redeem a pickup code, and only once', async () => {
  const world = createWorld()
  const order = world.orders.find(({ kind, status }) => kind === 'supermarket' && status === 31)!
  const shop = world.shops.find(({ id }) => id === 3011)!
  // The cashier works for the company of shop 3011, so a suitable order is moved there.
  order.shopId = shop.id
  const redeem = (mobile: string) => createClient(world, mobile)('/supermarket/shopSupermarketOrder/scanConfirm', { qrCode: order.pickupCode }, 'GET')

  const company = world.subjects.find(({ id }) => id === shop.businessId)!
  // With `ownerId` 0 the owner's phone loses its access, so access has to come from staff grants.
  Object.assign(company, { ownerId: 0 })
  expect(await redeem(OWNER)).toMatchObject({ code: 500 })
  expect(await redeem(STRANGER)).toMatchObject({ code: 500 })
  expect(order.status).toBe(31)
  expect(await redeem(CASHIER)).toMatchObject({ code: 200, data: { id: order.id } })
  // The first scan moved the order from 31 to 50, so the same code no longer works.
  expect(await redeem(CASHIER)).toMatchObject({ code: 500 })
  expect(order.status).toBe(50)
})

it('shows staff only the granted tools, and lets only the owner grant them', async () => {
  const world = createWorld()
  const [owner, employee] = [OWNER, STRANGER].map(mobile => createClient(world, mobile))
  const readMenu = async () => (await employee('/store/moveMenu/getShopList', { businessId: 4002 }, 'GET')).data
  // A refusal carries null as data, which here means that the user has no access to the company.
  expect(await readMenu()).toBeNull()
  expect(await employee('/store/moveStaff/addStaff', { businessId: 4002, staffName: '我', staffMobile: STRANGER, menuS: '91100,91140' })).toMatchObject({ code: 500 })

  expect(await owner('/store/moveStaff/addStaff', { businessId: 4002, staffName: '何可', staffMobile: STRANGER, menuS: '91100,91141' })).toMatchObject({ code: 200 })
  // toMatchObject needs arrays of equal length, so this also proves that no other shop type, tool
  // or permission is shown.
  expect(await readMenu()).toMatchObject([{ shopId: 3002, childMenu: [{ menuName: '配送管理', childMenu: [{ code: 'freight:add' }] }] }])
  const { id } = world.subjects.find(({ id }) => id === 4002)!.staff.at(-1)!
  // By now the employee has grants in the company, but findOwnStaff searches only companies that
  // the caller owns.
  expect(await employee('/store/moveStaff/deleteStaff', [id])).toMatchObject({ code: 500 })
  await owner('/store/moveStaff/deleteStaff', [id])
  expect(await readMenu()).toBeNull()
})

it('registers a company after the legal person\'s face check by a valid link', async () => {
  const world = createWorld()
  const request = createClient(world, STRANGER)
  const isMerchant = async () => (await request('/user/getCheckInfo', { type: 2 }, 'GET')).data !== null
  await request('/user/preBindCompany', { name: '普洱一颗豆咖啡有限公司' }, 'GET')
  const check = (await request('/user/checkPersionApp', { idcard: '530802199001010011' })).data
  expect(await request('/user/checkPersionAppFinish', check)).toMatchObject({ code: 500 })
  const createLink = async () => (await request('/user/shareCheckPersion', { idcard: '530802199001010011' })).data.h5
  const expiredLink = await createLink()
  // This is one minute past the 30 that findInvitedApplication allows.
  world.advanceClock(31 * MINUTE)
  await world.fetch(new Request(expiredLink, { method: 'POST' }))
  expect(await isMerchant()).toBe(false)

  const link = await createLink()
  await world.fetch(new Request(link, { method: 'POST' }))
  // Using the link again must not create a second company: the list below has to hold exactly one.
  await world.fetch(new Request(link, { method: 'POST' }))
  const { data: subjects } = await request('/store/moveStaff/getStoreInfoList', {}, 'GET')
  expect(subjects).toMatchObject([{ businessName: '普洱一颗豆咖啡有限公司', userType: 0 }])
  expect((await request('/store/moveMenu/getShopList', { businessId: subjects[0].id }, 'GET')).data.map(({ userUseStatus }: { userUseStatus: number }) => userUseStatus)).toEqual([1, 2, 2, 2])
  expect(await request('/user/preBindCompany', { name: '另一家有限公司' }, 'GET')).toMatchObject({ code: 500 })
})

it('lets a company withdraw up to its balance, once a day', async () => {
  const world = createWorld()
  const request = createClient(world)
  const moveId = 4002
  const balance = async () => (await request('/shopSerB/moveTakeInfo', { moveId }, 'GET')).data.accMoney
  const withdraw = async (money: number) => (await request('/shopSerB/moveTake', { moveId, money })).code
  const before = await balance()
  // The amounts are tried in order. The refused ones must not use up the day's withdrawal, because
  // the 300 after them has to succeed. Math.ceil(before) exceeds the balance only if the balance
  // has a fraction.
  expect([await withdraw(99), await withdraw(100.5), await withdraw(Math.ceil(before)), await withdraw(-100)]).toEqual([500, 500, 500, 500])
  expect([await withdraw(300), await withdraw(300)]).toEqual([200, 500])
  expect(await balance()).toBeCloseTo(before - 300)

  const order = world.orders.find(({ shopId, status }) => shopId === 3002 && status === 30)!
  transitionOrder(world, order, 'receive')
  // `purchase` is in hundredths of the balance's unit: two pieces at 1250 add 25.
  expect(await balance()).toBeCloseTo(before - 300 + order.lines.reduce((sum, { purchase, count }) => sum + purchase * count, 0) / 100)
})
