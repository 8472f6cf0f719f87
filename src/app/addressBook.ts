import type { ReceiveAddress } from '@/records/user'
import { sameId } from './api/readers'
import { isEqual } from './isEqual'

/** The addresses in use stay those of the book, also after an entry was changed or deleted. */
function reconcile(entries: ReceiveAddress[]) {
  const { defaultReceiveAddress, chooseReceiveAddress, updateDefaultReceiveAddress, updateChooseReceiveAddress } = $store.sysConfig
  const usual = entries.find(({ isDefault }) => Number(isDefault) === 1)
  if (!isEqual(usual, defaultReceiveAddress))
    updateDefaultReceiveAddress(usual)
  const chosen = entries.find(({ id }) => sameId(id, chooseReceiveAddress?.id))
  if (!isEqual(chosen, chooseReceiveAddress))
    updateChooseReceiveAddress(chosen)
}

let reads = 0
let newest = 0

/** A person's addresses as the server has them by now: another phone may have changed the one that shows here. */
export async function readAddressBook() {
  const mine = ++reads
  const entries = await $API.address.getAddressList.http() ?? []
  // One that comes late knows nothing of an address that was added and chosen meanwhile.
  if (mine > newest) {
    newest = mine
    reconcile(entries)
  }
  return entries
}
