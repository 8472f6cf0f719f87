import type { ShopSeed } from '../shops/shops.seed'
import type { Subject } from './subjects'
import { PEOPLE } from '../people/people.seed'
import { MENU } from './menu.seed'

/** Maps a company's first shop to its owner. The other companies get their owners in turn. */
const OWNERS: Record<number, number> = { 3001: 1002, 3002: 1001, 3003: 1003, 3005: 1013, 3006: 1010, 3009: 1011, 3010: 1020, 8505: 1001, 8605: 1015, 330100: 1001 }

/** Returns the menu ids of the named tools and their permissions. */
function menuIdsOf(type: number, names: string[]) {
  return MENU.filter(root => root.type === type).flatMap(({ id, tools }) =>
    [id, ...tools.filter(({ name }) => names.includes(name)).flatMap(({ id, permissions }) => [id, ...permissions.map(({ id }) => id)])])
}

/** Staff by company id. The first user works for another company and has two employees. */
const STAFF: Record<number, [userId: number, type: number, tools: string[]][]> = {
  4001: [[1001, 1, ['订单管理', '商品管理', '分类管理']]],
  4002: [[1011, 1, ['订单管理', '商品管理', '配送管理']], [1019, 4, ['订单管理', '扫码核销']]],
}

const person = (id: number) => PEOPLE.find(person => person.id === id)!

/** Creates the companies that own these shops. */
export function seedSubjects(shops: ShopSeed[]): Subject[] {
  const first = [...new Map(shops.toReversed().map(shop => [shop.businessId, shop])).values()].toReversed()
  return first.map(({ id: shopId, businessId: id, shopName, logo, address }, index) => {
    const owner = person(OWNERS[shopId] ?? PEOPLE[3 + index % (PEOPLE.length - 3)].id)
    return {
      id,
      ownerId: owner.id,
      kind: id === 4001 ? 3 : 1,
      name: `杭州${shopName}有限公司`,
      logo,
      address,
      mobile: owner.mobile,
      licence: `91330106MA2K${String(id).padStart(6, '0')}`,
      legalPerson: owner.realName,
      legalPersonIdcard: `33010619${70 + index % 30}0315${String(index).padStart(3, '0')}X`,
      account: { name: `杭州${shopName}有限公司`, bank: '杭州银行文三路支行', card: `6217${String(id).padStart(15, '0')}`, mobile: owner.mobile },
      staff: (STAFF[id] ?? []).map(([userId, type, tools], staffIndex) => ({ id: 92_000 + index * 10 + staffIndex, mobile: person(userId).mobile, name: person(userId).realName, menuIds: menuIdsOf(type, tools) })),
    }
  })
}
