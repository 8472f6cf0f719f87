import { visit } from '@tests/app'
import { expect, it } from 'vitest'
import { readAddressBook } from './addressBook'

it('an answer that comes late leaves an address alone that was added and chosen meanwhile', async () => {
  const world = await visit('/pages/tabbar/mine', { signedIn: true })
  await expect.poll(() => $store.sysConfig.getReceiveAddress.id).toBeTruthy()
  const releaseReply = world.holdReply('/app/user/address/getAddress')
  const late = readAddressBook()
  await $API.address.addAddress.http({ ...world.addresses[0], name: '王奶奶', districtId: 330106, isDefault: 0 })
  const added = (await readAddressBook()).find(({ name }) => name === '王奶奶')!
  $store.sysConfig.updateChooseReceiveAddress(added)
  releaseReply()
  await late
  expect($store.sysConfig.getReceiveAddress.id).toBe(added.id)
})
