import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import { PARTY_MENU } from '../projects/menu.seed'
import { find, refuse } from '../route'
import { MENU } from './menu.seed'

/** An employee, identified by phone number. `menuIds` are the tools and permissions that the owner granted. */
export interface Staff { id: number, mobile: string, name: string, menuIds: number[] }

/** A company that sells on the platform. Its owner has all permissions in its shops. */
export interface Subject {
  id: number
  ownerId: number
  /** Type 3 ships its goods itself and names the phone numbers of its shipping staff. */
  kind: number
  name: string
  logo: string
  address: string
  mobile: string
  licence: string
  legalPerson: string
  legalPersonIdcard: string
  account?: { name: string, bank: string, card: string, mobile: string }
  staff: Staff[]
}

export const grantedMenuIds = ({ staff }: Subject, user: User) => staff.find(({ mobile }) => mobile === user.mobile)?.menuIds ?? []

/** The merchants that the user owns or works for. Project parties and regional companies have other workbenches. */
export function merchantsOf(world: World, user: User) {
  const isMerchant = ({ id }: Subject) => world.shops.some(({ businessId, type }) => businessId === id && type < 5)
  const own = world.subjects.filter(({ ownerId }) => ownerId === user.id)
  return [...own, ...world.subjects.filter(subject => !own.includes(subject) && grantedMenuIds(subject, user).length)].filter(isMerchant)
}

const MENUS = [...MENU, PARTY_MENU]

/** Returns 'all', or the ids of the tools and permissions that the user has in the shop. */
function shopPermissions(world: World, user: User, { id, businessId, type }: Shop): 'all' | number[] {
  // The providers of a community (roles 1 and 2) manage its store.
  const community = type === 6 && world.communities.find(({ shopId }) => shopId === id)
  if (community)
    return world.residents.some(({ communityId, userId, role }) => communityId === community.id && userId === user.id && role < 3) ? 'all' : []
  const subject = world.subjects.find(({ id }) => id === businessId)
  if (!subject || subject.ownerId === user.id)
    return subject ? 'all' : []
  const root = MENUS.find(root => root.type === type)
  const inShop = root?.tools.flatMap(({ id, permissions }) => [id, ...permissions.map(({ id }) => id)]) ?? []
  return grantedMenuIds(subject, user).filter(id => inShop.includes(id))
}

/** Whether the user is the owner or an employee of the shop. With `code`, the employee needs that permission. */
export function hasShopAccess(world: World, user: User, shop: Shop, code?: string) {
  const granted = shopPermissions(world, user, shop)
  return granted === 'all' || (code
    ? MENUS.some(({ tools }) => tools.some(({ permissions }) => permissions.some(permission => permission.code === code && granted.includes(permission.id))))
    : granted.length > 0)
}

/** Sends a push message to the shop's owner and staff. */
export function notifyShopStaff(world: World, shopId: number | undefined, type: 'order' | 'callout' = 'order') {
  const shop = world.shops.find(({ id }) => id === shopId)
  if (shop)
    world.users.filter(user => hasShopAccess(world, user, shop)).forEach(({ id }) => world.pushMessage(id, { type }))
}

/** The user's shops of the given type, as owner or employee. */
export const accessibleShops = (world: World, user: User, type: number) => world.shops.filter(shop => shop.type === type && hasShopAccess(world, user, shop))

export function requireShopAccess(world: World, user: User, shop: Shop, code?: string) {
  if (!hasShopAccess(world, user, shop, code))
    refuse('您没有该店铺的管理权限')
  return shop
}

/** Updates an employee, or adds a new one. */
export function saveStaff(world: World, subject: Subject, staff: Staff, fields: Omit<Staff, 'id'>) {
  if (!fields.name || !/^\d{11}$/.test(fields.mobile))
    refuse('请填写员工姓名和手机号')
  if (fields.mobile === world.users.find(({ id }) => id === subject.ownerId)?.mobile)
    refuse('不能添加自己为员工')
  if (subject.staff.some(other => other !== staff && other.mobile === fields.mobile))
    refuse('该手机号已是您的员工')
  Object.assign(staff, fields)
  if (!subject.staff.includes(staff))
    subject.staff.push(staff)
}

/** The company and shop for which the user acts. */
export interface Seller {
  subject: Subject
  isOwner: boolean
  /** Reading this property refuses the request if it names no shop. */
  readonly shop: Shop
}

/** Finds the company and shop that a request names. The app sends their ids under different field names. */
export function findSeller(world: World, user: User, input: any): Seller {
  const fields = Array.isArray(input) ? input[0] ?? {} : input
  const byId = <Row extends { id: Numeric }>(rows: Row[], ...ids: unknown[]) => rows.find(({ id }) => ids.some(wantedId => `${wantedId}` === `${id}`))
  const shop = byId(world.shops, fields.moveShopId ?? fields.shopId ?? fields.projectSquareId ?? fields.cityId ?? fields.id)
  const subject = byId(world.subjects, shop ? shop.businessId : fields.businessId ?? fields.moveId ?? fields.id) ?? refuse('商家不存在')
  const isOwner = subject.ownerId === user.id
  const selectedShop = shop ?? world.shops.find(({ businessId, type }) => businessId === subject.id && `${type}` === `${fields.type}`)
  if (selectedShop)
    requireShopAccess(world, user, selectedShop)
  else if (!isOwner && !grantedMenuIds(subject, user).length)
    refuse('您没有该商家的管理权限')
  return {
    subject,
    isOwner,
    get shop() {
      return selectedShop ?? refuse('店铺不存在')
    },
  }
}

/** Finds a record of a shop, and refuses the request if the user has no access to that shop. */
export function findShopRecord<Row extends { id: Numeric, shopId?: number }>({ world, user }: Pick<Call, 'world' | 'user'>, rows: Row[], id: Numeric | undefined, what?: string): Row {
  const row = find(rows, id, what)
  requireShopAccess(world, user, find(world.shops, row.shopId, '店铺'))
  return row
}
