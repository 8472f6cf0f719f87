/*
 * Feeds the logistics screen with chosen dispatch bills and checks its tabs, the steps of the
 * trace and the embedded trail page. The reply has to be set before the visit, because the screen
 * requests the bills as it opens. Tests that expect no frame or no tabs first wait for visible
 * text, since an absence would also hold before anything is drawn.
 */
import { createWorld } from '@sandbox/world'
import { screen, visit } from '@tests/app'
import { tab } from '@tests/person'
import { expect, it } from 'vitest'

/**
 * `logistics` is itself a JSON string inside the record, with the newest step first; the screen
 * keeps that order.
 */
const BILL = { courierName: '顺丰速运', courierNumber: 'SF1', trailUrl: '/h5/trail?number=SF1', logistics: JSON.stringify([{ ftime: '2026-05-02 10:00', context: '正在派送' }, { ftime: '2026-05-01 10:00', context: '已揽收' }]) }

async function openLogistics(...bills: object[]) {
  const world = createWorld()
  world.fault('/app/region/appRegionDispatchBill/getDispatchBill', { data: bills })
  await visit('/pages/commonUse/logistics/logistics?orderSn=2026', { world, signedIn: true })
  await expect.poll(() => world.requests.map(({ input }) => input)).toContainEqual({ orderSn: '2026' })
}

const trail = () => document.querySelector('iframe')

it('shows each parcel of an order in its own tab', async () => {
  // The second parcel replaces the steps too, so a step left over from the first would show up in
  // the list below.
  await openLogistics(BILL, { ...BILL, courierName: '圆通速递', courierNumber: 'YT2', trailUrl: '/h5/trail?number=YT2', logistics: '[{"ftime":"2026-05-03 10:00","context":"已签收"}]' })
  await expect.element(screen().getByText('运单号：SF1')).toBeVisible()
  await tab('包裹2').click()
  await expect.element(screen().getByText('运单号：YT2')).toBeVisible()
  expect(screen().getByRole('listitem').elements().map(step => step.textContent.trim())).toEqual(['2026-05-03 10:00 已签收'])
  expect(trail()!.src).toContain('YT2')
})

it('enlarges and shrinks the map when the trace is tapped', async () => {
  await openLogistics(BILL)
  await expect.element(screen().getByText('运单号：SF1')).toBeVisible()
  expect(screen().getByRole('tab').elements()).toEqual([])
  expect(screen().getByRole('listitem').elements().map(step => step.textContent.trim())).toEqual(['2026-05-02 10:00 正在派送', '2026-05-01 10:00 已揽收'])

  // The frame's height in tenths of 768 pixels, rounded: 230 gives 2.99 and so 3, and 538 gives 7.
  // Anything from 192 to 268 pixels counts as 3.
  const share = () => Math.round(trail()!.clientHeight / (812 - 44) * 10)
  await expect.poll(share).toBe(3)
  await screen().getByText('物流公司').click()
  await expect.poll(share).toBe(7)
  await screen().getByText('物流公司').click()
  await expect.poll(share).toBe(3)
})

// The second case still has its steps, so an empty `trailUrl` is enough to bring up the empty
// state.
it.each([
  ['no parcel yet', []],
  ['a parcel without a trail', [{ ...BILL, trailUrl: '' }]],
])('shows an empty state: %s', async (_, bills) => {
  await openLogistics(...bills)
  await expect.element(screen().getByText('暂无物流信息')).toBeVisible()
})

it('refuses a trail address that isn\'t a web page', async () => {
  await openLogistics({ ...BILL, trailUrl: 'javascript:parent.document.title="taken"' })
  await expect.element(screen().getByText('运单号：SF1')).toBeVisible()
  // The bill itself is still shown; only the frame is left out for an address with the
  // `javascript:` scheme.
  expect(trail()).toBeNull()
})
