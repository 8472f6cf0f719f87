import type { ReceiveAddress } from '@/records/user'
import { sameId } from './api/readers'
import { isEqual } from './isEqual'

/** Updates the stored default and chosen address if the server has changed or deleted them. */
function updateStoredAddresses(addresses: ReceiveAddress[]) {
  const { defaultReceiveAddress, chooseReceiveAddress, updateDefaultReceiveAddress, updateChooseReceiveAddress } = $store.sysConfig
  const newDefault = addresses.find(({ isDefault }) => Number(isDefault) === 1)
  if (!isEqual(newDefault, defaultReceiveAddress))
    updateDefaultReceiveAddress(newDefault)
  const chosen = addresses.find(({ id }) => sameId(id, chooseReceiveAddress?.id))
  if (!isEqual(chosen, chooseReceiveAddress))
    updateChooseReceiveAddress(chosen)
}

let lastRequest = 0
let lastReply = 0

/** Loads the user's addresses and updates the stored ones. */
export async function readAddressBook() {
  const request = ++lastRequest
  const addresses = await $API.address.getAddressList.http() ?? []
  // A stale reply may lack an address that the user has just added and chosen.
  if (request > lastReply) {
    lastReply = request
    updateStoredAddresses(addresses)
  }
  return addresses
}
