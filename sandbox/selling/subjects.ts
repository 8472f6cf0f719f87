import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import { PARTY_MENU } from '../projects/menu.seed'
import { find, refuse } from '../route'
import { MENU } from './menu.seed'

/** Somebody who works for a subject, known by the phone number, with what the owner has granted. */
export interface Staff { id: number, mobile: string, name: string, menuIds: number[] }

/** A company that sells on the platform. Its owner may do everything in its shops. */
export interface Subject {
  id: number
  ownerId: number
  /** 3 sends its goods itself, from the phones that it names. */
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

/** The merchants that somebody works for; project parties and regional companies have workbenches of their own. */
export function merchantsOf(world: World, user: User) {
  const isMerchant = ({ id }: Subject) => world.shops.some(({ businessId, type }) => businessId === id && type < 5)
  const own = world.subjects.filter(({ ownerId }) => ownerId === user.id)
  return [...own, ...world.subjects.filter(subject => !own.includes(subject) && grantedMenuIds(subject, user).length)].filter(isMerchant)
}

const MENUS = [...MENU, PARTY_MENU]

/** What somebody may do in a shop: everything, or what stands under these entries of the menu. */
function rights(world: World, user: User, { id, businessId, type }: Shop): 'all' | number[] {
  // Those who serve a community run its store.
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

/** Whether somebody works in a shop; with a code, whether that includes what it stands for. */
export function hasShopAccess(world: World, user: User, shop: Shop, code?: string) {
  const held = rights(world, user, shop)
  return held === 'all' || (code
    ? MENUS.some(({ tools }) => tools.some(({ permissions }) => permissions.some(permission => permission.code === code && held.includes(permission.id))))
    : held.length > 0)
}

/** Everybody who works in a shop hears that somebody wants something of it. */
export function notifyShopStaff(world: World, shopId: number | undefined, type: 'order' | 'callout' = 'order') {
  const shop = world.shops.find(({ id }) => id === shopId)
  if (shop)
    world.users.filter(user => hasShopAccess(world, user, shop)).forEach(({ id }) => world.pushMessage(id, { type }))
}

/** The shops of a type in which somebody works, such as the party of a person who offers projects. */
export const accessibleShops = (world: World, user: User, type: number) => world.shops.filter(shop => shop.type === type && hasShopAccess(world, user, shop))

export function requireShopAccess(world: World, user: User, shop: Shop, code?: string) {
  if (!hasShopAccess(world, user, shop, code))
    refuse('您没有该店铺的管理权限')
  return shop
}

/** Whom a number belongs to, and what that person is to be granted. */
export function saveStaff(world: World, subject: Subject, staff: Staff, facts: Omit<Staff, 'id'>) {
  if (!facts.name || !/^\d{11}$/.test(facts.mobile))
    refuse('请填写员工姓名和手机号')
  if (facts.mobile === world.users.find(({ id }) => id === subject.ownerId)?.mobile)
    refuse('不能添加自己为员工')
  if (subject.staff.some(other => other !== staff && other.mobile === facts.mobile))
    refuse('该手机号已是您的员工')
  Object.assign(staff, facts)
  if (!subject.staff.includes(staff))
    subject.staff.push(staff)
}

/** For whom somebody acts. */
export interface Seller {
  subject: Subject
  isOwner: boolean
  /** The one that the request is about. */
  readonly shop: Shop
}

/** Whom a request names, under whichever of the names that the app has for a shop and for a subject. */
export function findSeller(world: World, user: User, input: any): Seller {
  const named = Array.isArray(input) ? input[0] ?? {} : input
  const byId = <Row extends { id: Numeric }>(rows: Row[], ...ids: unknown[]) => rows.find(({ id }) => ids.some(asked => `${asked}` === `${id}`))
  const shop = byId(world.shops, named.moveShopId ?? named.shopId ?? named.projectSquareId ?? named.cityId ?? named.id)
  const subject = byId(world.subjects, shop ? shop.businessId : named.businessId ?? named.moveId ?? named.id) ?? refuse('商家不存在')
  const isOwner = subject.ownerId === user.id
  const chosen = shop ?? world.shops.find(({ businessId, type }) => businessId === subject.id && `${type}` === `${named.type}`)
  if (chosen)
    requireShopAccess(world, user, chosen)
  else if (!isOwner && !grantedMenuIds(subject, user).length)
    refuse('您没有该商家的管理权限')
  return {
    subject,
    isOwner,
    get shop() {
      return chosen ?? refuse('店铺不存在')
    },
  }
}

/** Something that belongs to a shop, for whoever works there. */
export function findShopRecord<Row extends { id: Numeric, shopId?: number }>({ world, user }: Pick<Call, 'world' | 'user'>, rows: Row[], id: Numeric | undefined, what?: string): Row {
  const row = find(rows, id, what)
  requireShopAccess(world, user, find(world.shops, row.shopId, '店铺'))
  return row
}
