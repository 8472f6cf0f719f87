/*
 * Tests group purchases through the endpoints on a fresh world for each test. The first test
 * checks that loading and saving the edit form loses nothing, and the second follows one order
 * from payment to refusal in the list of participants.
 */
import { expect, it } from 'vitest'
import { createClient } from '../testing'
import { createWorld } from '../world'

const CHAIN = '/community/communityCoreSolitaireInfo'
const ORDER = '/community/communityShopOrder'

it('keeps every amount of a group purchase that is saved unchanged', async () => {
  const world = createWorld()
  // Returns the specs themselves, not copies, so the snapshot below has to clone them.
  const goodsOf = ({ goodsIds }: { goodsIds: number[] }) => goodsIds.map(wanted => world.goods.find(({ id }) => id === wanted)!.specs)
  // Cloned because `edit` updates the stored group purchases in place. Without the clone, the
  // final comparison would compare the objects with themselves.
  const before = structuredClone(world.chains)
  const specs = structuredClone(world.chains.map(goodsOf))
  const ask = createClient(world)
  for (const { id } of before) {
    // `status` has to be left out: with it, `edit` would only change the visibility and the test
    // would pass without saving anything.
    const { data: { status: _, ...chain } } = await ask(`${CHAIN}/selectById`, { id }, 'GET')
    expect((await ask(`${CHAIN}/edit`, chain)).code).toBe(200)
  }
  expect(world.chains).toEqual(before)
  expect(world.chains.map(goodsOf)).toEqual(specs)
})

it('lists paid participants at the price they paid, without refused orders', async () => {
  const world = createWorld()
  const { id, goodsIds: [goodsId] } = world.chains[1]
  const buyer = world.users.find(({ id }) => id === 1013)!
  const ask = createClient(world, buyer.mobile)
  // Reads the sales count of the first goods and the name and amount of each participant, which is
  // all that the order should change.
  const readChain = async () => {
    const { communitySolitaireGoodsVoList: [{ count }], communitySolitaireUserVoList: people } = (await ask(`${CHAIN}/communitySolitaireById`, { id }, 'GET')).data
    return { count, people: people.map(({ userName, payPrice }: Record<string, unknown>) => [userName, payPrice]) }
  }
  const before = await readChain()
  const { specs: [spec] } = world.goods.find(({ id }) => id === goodsId)!
  const paid = spec.price * 3
  // The balance covers exactly three pieces, and the order below asks to use all of it.
  buyer.wallet.money = paid
  const { data: { orderNo } } = await ask(`${ORDER}/solitaireSubmitOrder`, { shopId: 7812, buyerMobile: buyer.mobile, dePrices: [{ type: 40, price: paid / 100 }], solitaireGoodsFormList: [{ solitaireGoodsId: goodsId, number: 3 }] })
  await ask(`${ORDER}/payOrder`, { orderNo, payType: 99 })
  // Raising the price after payment shows that the list takes the amount from the order. A list
  // computed from the current price would be 3 yuan too high.
  spec.price += 100
  expect(await readChain()).toEqual({ count: before.count + 3, people: [[buyer.nickName, paid / 100], ...before.people] })

  // The order placed above is the newest, so it is the last in the list.
  await createClient(world)(`${ORDER}/refuseOrder`, { id: world.orders.at(-1)!.id })
  // The sales count is left out of this comparison, which covers the participants alone.
  expect((await readChain()).people).toEqual(before.people)
})
