/*
 * Checks that address lists arriving out of order don't undo the user's choice. The first read is
 * held back until a second one has stored its list and the new address has been chosen.
 */
import { visit } from '@tests/app'
import { expect, it } from 'vitest'
import { readAddressBook } from './addressBook'

it('a stale reply doesn\'t replace an address that the user has just added', async () => {
  const world = await visit('/pages/tabbar/mine', { signedIn: true })
  await expect.poll(() => $store.sysConfig.getReceiveAddress.id).toBeTruthy()
  const releaseReply = world.holdReply('/app/user/address/getAddress')
  // Not awaited, because its reply is held. It takes the lower request number, so readAddressBook
  // later skips its list.
  const staleRead = readAddressBook()
  await $API.address.addAddress.http({ ...world.addresses[0], name: '王奶奶', districtId: 330106, isDefault: 0 })
  const added = (await readAddressBook()).find(({ name }) => name === '王奶奶')!
  $store.sysConfig.updateChooseReceiveAddress(added)
  releaseReply()
  await staleRead
  expect($store.sysConfig.getReceiveAddress.id).toBe(added.id)
})
