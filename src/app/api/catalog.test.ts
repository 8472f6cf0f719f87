/*
 * Checks what the API operations really send, which answers they return and which scanned texts
 * they refuse. An in-page server stands in for the network: it records each request as one line of
 * text and replies with a fixed envelope. The last test covers the helpers that read the server's
 * lists and ids.
 */
import { beforeEach, expect, it } from 'vitest'
import { useInPageServer } from '@/platform/network'
import { scannedEndpoint } from './endpoint'
import { findEndpoint } from './findEndpoint'
import { commaList, jsonList, sameId } from './readers'

/** Method, address and body of each request. */
let sent: string[]

// Each test starts with an empty record and the same server address, so a test may change the
// address without affecting the next.
beforeEach(() => {
  sent = []
  $CONFIG.API_URL = 'https://server.example'
  $store.sysConfig.updateNetworkType('wifi')
  useInPageServer(async (request) => {
    sent.push(`${request.method} ${request.url} ${await request.text()}`.trim())
    return Response.json({ code: 200, msg: 'ok', data: 'answer' })
  })
})

// Each row has a title, a call and the one line it must record. Without parameters a GET sends no
// body, but a POST or DELETE sends {}. Parameters of a GET go into the query, and undefined ones
// are dropped, as name is in the first row.
it.each([
  ['a GET with a query, without missing fields', () => $API.eCommerce.getCountyGoods.http({ current: 1, size: 10, cityId: 7, name: undefined }), 'GET https://server.example/app/region/appRegionGoods/selectGoodsByCity?current=1&size=10&cityId=7'],
  ['a GET without parameters', () => $API.city.getLandform.http(), 'GET https://server.example/app/sys/sysPlate/selectList'],
  ['a POST with a body', () => $API.eCommerce.cancleOrder.http({ id: 5 }), 'POST https://server.example/app/region/appRegionOrder/cancleOrder {"id":5}'],
  ['a POST without parameters', () => $API.user.signIn.http(), 'POST https://server.example/app/data/appUserSign/save {}'],
  ['a POST of a list', () => $API.merchant.eCommerce.delGoods.http([5, '7']), 'POST https://server.example/app/region/appRegionGoods/deleteGoods [5,"7"]'],
  ['a DELETE with ids', () => $API.cart.delCartGoods.http([5, 7]), 'DELETE https://server.example/app/region/appRegionGoodsCart/deleteById [5,7]'],
  ['a GET that deletes', () => $API.eCommerce.buyDeleteOrder.http({ id: 5 }), 'GET https://server.example/app/region/appRegionOrder/buyDeleteOrder?id=5'],
  ['a method in lower case', () => $API.user.rechargeAmountList.http(), 'GET https://server.example/app/pay/appRechargeConfig/selectList'],
  ['a POST with a query in its path', () => $API.movie.cinemaId.http({ cinemaId: 1, showId: 2, seat: '1排2座', dePrices: [] }), 'POST https://server.example/app/film/payinfo?cinemaId {"cinemaId":1,"showId":2,"seat":"1排2座","dePrices":[]}'],
  ['a path without a suffix', () => $API.search.delSearchHistory.http(), 'DELETE https://server.example/app/region/appRegionSearch/deleteAll {}'],
  ['a path with a suffix', () => $API.search.delSearchHistory.http(undefined, '/9'), 'DELETE https://server.example/app/region/appRegionSearch/deleteAll/9 {}'],
  ['an operation found by name', () => findEndpoint('project.client.payOrder')!.http({ id: 5, payType: 99 }), 'POST https://server.example/app/project/projectOrder/payOrder {"id":5,"payType":99}'],
  ['a scanned address', () => $API.community.client.scanConfirm.http('https://server.example/app/community/communityShopOrder/scanConfirm?qrCode=A1'), 'GET https://server.example/app/community/communityShopOrder/scanConfirm?qrCode=A1'],
])('sends %s', async (_, call, request) => {
  // The server replies with { code, msg, data }, and the call must resolve to data alone.
  // Comparing the whole list also proves that exactly one request was sent.
  await expect(call()).resolves.toBe('answer')
  expect(sent).toEqual([request])
})

// The endpoints already exist when the address changes, so this fails if they keep the address
// from their creation instead of reading $CONFIG.API_URL for each call.
it('uses the new server after a tester changes it', async () => {
  $CONFIG.API_URL = 'https://test.example'
  await $API.city.getLandform.http()
  expect(sent).toEqual(['GET https://test.example/app/sys/sysPlate/selectList'])
})

it.each([
  '',
  '6901234567892',
  'https://server.example',
  'https://server.example/app/supermarket/shopSupermarketOrder/scanConfirmX?qrCode=1',
  'https://server.example/app/supermarket/shopSupermarketOrder/scanConfirm/../takeOrder?id=1',
  'https://server.example/app/project/projectOrder/scanConfirm?qrCode=1',
  'https://server.example.evil/app/supermarket/shopSupermarketOrder/scanConfirm?qrCode=1',
  'https://server.example@evil.example/app/supermarket/shopSupermarketOrder/scanConfirm?qrCode=1',
  'https://evil.example/?https://server.example/app/supermarket/shopSupermarketOrder/scanConfirm?qrCode=1',
])('sends no token to the scanned text "%s"', async (text) => {
  // Both ways in are checked: accepts lets a caller ask first, and http must refuse even if nobody
  // asked. It rejects with undefined, not with an Error, and sends nothing.
  expect($API.supermarket.scanCode.accepts(text)).toBe(false)
  await expect($API.supermarket.scanCode.http(text)).rejects.toBeUndefined()
  expect(sent).toEqual([])
})

// With an empty path, the server's address alone would be the whole pattern, and any code of that
// server could match.
it('rejects all scanned codes if the endpoint has no path', async () => {
  await expect(scannedEndpoint('', '')().http('https://server.example?qrCode=1')).rejects.toBeUndefined()
  expect(sent).toEqual([])
})

it('reads lists and ids in all forms that the server sends', () => {
  // Whatever isn't a JSON array becomes an empty list, including a single object, "null" and
  // broken JSON, so callers can loop without a check.
  expect(['[{"url":"a"}]', '', undefined, null, '{"url":"a"}', 'null', '[{'].map(text => jsonList(text))).toEqual([[{ url: 'a' }], [], [], [], [], [], []])
  // Items come back as strings, even from a number: 4 gives ['4'].
  expect(['4,5', 4, '', undefined].map(commaList)).toEqual([['4', '5'], ['4'], [], []])
  // Ids match across types, and 0 is a real id. Two missing or empty ids are not the same, so
  // looking up an unset id finds nothing.
  expect([sameId(5, '5'), sameId(0, '0'), sameId(5, 6), sameId(undefined, undefined), sameId('', '')]).toEqual([true, true, false, false, false])
})
