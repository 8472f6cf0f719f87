/*
 * Follows a purchase from the goods page through the store and the order screen to payment, then
 * checks the inputs the server received. The ids in the page's address have to survive the whole
 * way, as the order credits the work that led to it.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payButton, payCash } from '@tests/checkout'
import { button, expectMessage } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const DETAIL = 'pages/resourceGoods/detail'
const ORDER = '/app/region/appRegionOrder'

it('sells one piece and sends the recommending work with the order', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ kind }) => kind === 'area')!
  // Takes the second spec, so that falling back to the first one would be noticed.
  const [, spec] = goods.specs
  await visit(`/${DETAIL}?shopId=${spec.id}&shopGroupId=${goods.id}&worksUserId=1002&worksId=7101&worksType=1`, {
    world,
    signedIn: true,
    stored: { VLM_DEFAULT_RECEIVE_ADDRESS: world.addresses[0] },
  })
  await button(/进店逛逛/).click()
  await expect.poll(route).toBe('pages/areaSpecialty/store/store')
  pressBack()
  // One request comes from opening the page and one from returning to it.
  await expect.poll(() => world.requestInputs('/app/head/headContent/commerceShopById')).toHaveLength(2)

  await button('立即购买').click()
  await expect.poll(route).toBe('pages/resourceGoods/order')
  await expect.element(screen().getByText('x1')).toBeVisible()
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  const chosen = { goodsId: `${spec.id}`, number: 1, moveShopId: goods.shopId, addressId: 2001 }
  const dePrices = expect.any(Array)
  const work = { worksUserId: '1002', worksId: '7101', worksType: '1' }
  // `toEqual` also rejects additional fields, so the price request must not contain the work. The
  // order below must, with its ids still text as in the address, and it may be sent only once.
  expect(world.requestInputs(`${ORDER}/nowCalculatePriceCommerce`)[0]).toEqual({ ...chosen, dePrices })
  expect(world.requestInputs(`${ORDER}/buyNowSubmitOrderCommerce`)).toEqual([{ ...chosen, ...work, dePrices, goodsImg: expect.stringContaining(spec.img), remark: '' }])
  await expect.poll(route).toBe(DETAIL)
})
