/*
 * Manages the address book of the signed-in user. Listing, changing and deleting start from
 * ownAddresses, so another user's address is out of reach. Adding and changing share fillAddress,
 * which checks the form and keeps at most one default address per user.
 */
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Address } from './addresses'
import { del, find, get, post, refuse } from '../route'
import { regionsOfDistrict } from './regions'

type Form = Omit<Address, 'id' | 'userId' | 'addressDetail'>

function ownAddresses(world: World, userId: number) {
  return world.addresses.filter(address => address.userId === userId)
}

/**
 * The checks come before the assignment, so a refused form leaves the address as it was.
 */
function fillAddress(world: World, address: Address, { name, tep, address: detail, provinceId, cityId, districtId, isDefault, type }: Form) {
  if (!name || !tep || !detail || !districtId)
    refuse('请填写完整的收货信息')
  const region = regionsOfDistrict(districtId) ?? refuse('所在地区不存在')
  Object.assign(address, { name, tep, address: detail, provinceId, cityId, districtId, type: type ?? '', isDefault: Number(isDefault) ? 1 : 0 })
  address.addressDetail = [...region.map(({ name }) => name), detail].join(' ')
  // A new default takes the mark from the user's other addresses, but removing the mark promotes
  // none of them.
  if (address.isDefault)
    ownAddresses(world, address.userId).forEach(other => other !== address && (other.isDefault = 0))
}

export default [
  get('/app/user/address/getAddress', ({ world, user }) => ownAddresses(world, user.id)),

  post<Form>('/app/user/address/addAddress', ({ world, user, input }) => {
    const address = { id: world.nextId(), userId: user.id } as Address
    fillAddress(world, address, input)
    world.addresses.push(address)
  }),

  post<Form & { id: Numeric }>('/app/user/address/updateAddress', ({ world, user, input }) => {
    fillAddress(world, find(ownAddresses(world, user.id), input.id, '收货地址'), input)
  }),

  del<Numeric[]>('/app/user/address/deleteAddress', ({ world, user, input }) => {
    // Looks up each id before the list is replaced, so a failed lookup deletes nothing.
    const deleted = input.map(id => find(ownAddresses(world, user.id), id, '收货地址'))
    world.addresses = world.addresses.filter(address => !deleted.includes(address))
  }),
]
