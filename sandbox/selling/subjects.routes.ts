/*
 * Answers requests about a user's companies, their tools and staff, and counts orders by status.
 * Handlers that take `seller` from the call make findSeller pick the company and shop from the
 * request and refuse users without access. Listing and adding staff also need the owner, while
 * changing or deleting staff starts from the employee's id. Menu rows follow MENU's tree of shop
 * type, tool and permission.
 */
import type { Call } from '../route'
import type { ShopSeed as Shop } from '../shops/shops.seed'
import type { World } from '../world'
import type { Seller, Subject } from './subjects'
import { VIP_NAMES } from '../people/users'
import { find, get, post, refuse } from '../route'
import { MENU } from './menu.seed'
import { grantedMenuIds, merchantsOf, saveStaff } from './subjects'

/**
 * `userType` is 0 for the owner and 1 for an employee. `staffId` is 0 when the user's phone number
 * is not in the staff list.
 */
function subjectRow({ world, user }: Call, { id, ownerId, kind, logo, name, address, legalPerson, staff }: Subject) {
  const owner = world.users.find(({ id }) => id === ownerId)
  return {
    id,
    staffId: staff.find(({ mobile }) => mobile === user.mobile)?.id ?? 0,
    userType: ownerId === user.id ? 0 : 1,
    type: kind,
    logo,
    businessName: name,
    address,
    persionName: legalPerson,
    vipName: owner && VIP_NAMES[owner.vipCode],
  }
}

/** The tools that the user can open, by shop type. Shop types without a shop appear as closed. */
function accessibleMenu({ world, user, seller: { subject, isOwner } }: Call) {
  const grants = grantedMenuIds(subject, user)
  const canUse = ({ id }: { id: number }) => isOwner || grants.includes(id)
  return MENU.flatMap(({ id, type, name, icon, tools }) => {
    const shop = world.shops.find(shop => shop.businessId === subject.id && shop.type === type)
    // One granted permission is enough to show its tool, so staff can see a tool whose own id was
    // not granted.
    const own = tools.filter(tool => canUse(tool) || tool.permissions.some(canUse))
    // Owners keep shop types without a shop. Staff lose a type in which they have no tool, even if
    // the id of the type itself was granted.
    if (!isOwner && !own.length)
      return []
    // A newly registered company has just a shop of type 1, so of four types the first gets
    // `userUseStatus` 1 and the others 2.
    return [{
      id,
      shopId: shop?.id,
      type,
      menuName: name,
      menuIcon: icon,
      userUseStatus: shop ? 1 : 2,
      childMenu: own.map(({ id, name, icon, route, permissions }) => ({
        id,
        menuName: name,
        menuIcon: icon,
        jumpUrl: route,
        childMenu: permissions.filter(canUse).map(({ id, name, code }) => ({ id, menuName: name, code })),
      })),
    }]
  })
}

const requireOwner = ({ subject, isOwner }: Seller) => isOwner ? subject : refuse('只有商家本人可以管理员工')

/**
 * '91100,91141' becomes [91100, 91141]. Blank parts are dropped first, since Number would turn
 * them into 0. A missing phone number becomes the text 'undefined', which saveStaff refuses.
 */
const staffFields = ({ staffName, staffMobile, menuS = '' }: Record<string, string>) => ({ name: staffName, mobile: `${staffMobile}`, menuIds: menuS.split(',').filter(Boolean).map(Number) })

const countOrders = (world: World, { id }: Shop, statuses: number[]) => world.orders.filter(({ shopId, status }) => shopId === id && statuses.includes(status)).length

/**
 * Reading `seller` matters even where its value is unused, as in getMenuList: it refuses a request
 * that names no company open to the user.
 */
export default [
  // The app only checks whether the result is null.
  get('/app/user/getCheckInfo', ({ world, user }) => merchantsOf(world, user)[0]?.id),
  get('/app/store/moveStaff/getStoreInfoList', call => merchantsOf(call.world, call.user).map(subject => subjectRow(call, subject))),
  get('/app/store/moveMenu/getShopList', accessibleMenu),
  get('/app/store/moveStaff/getMoveInfo', ({ seller: { subject, isOwner } }) => ({
    id: subject.id,
    businessName: subject.name,
    address: subject.address,
    headMobile: subject.mobile,
    businessLicense: subject.licence,
    persionName: subject.legalPerson,
    ...isOwner && {
      persionIdcard: subject.legalPersonIdcard,
      bankAccName: subject.account?.name,
      bankName: subject.account?.bank,
      bankCard: subject.account?.card,
      bankMobile: subject.account?.mobile,
    },
  })),

  get('/app/store/moveMenu/getMenuList', ({ seller: _ }) => MENU.map(({ id, name, tools }) => ({
    id,
    menuName: name,
    childMenu: tools.map(({ id, name, permissions }) => ({ id, menuName: name, childMenu: permissions.map(({ id, name }) => ({ id, menuName: name })) })),
  }))),
  get('/app/store/moveStaff/getStaffInfo', ({ seller }) => requireOwner(seller).staff.map(({ id, name, mobile, menuIds }) =>
    ({ id, staffName: name, staffMobile: mobile, moveMenuUserList: menuIds.map(menuId => ({ menuId })) }))),
  post('/app/store/moveStaff/addStaff', ({ world, seller, input }) =>
    saveStaff(world, requireOwner(seller), { id: world.nextId(), mobile: '', name: '', menuIds: [] }, staffFields(input))),
  post('/app/store/moveStaff/updateStaff', ({ world, user, input }) => {
    const { subject, staff } = findOwnStaff({ world, user }, input.id)
    // All fields are replaced, so a request without `menuS` takes every grant away.
    saveStaff(world, subject, staff, staffFields(input))
  }),
  post<(number | string)[]>('/app/store/moveStaff/deleteStaff', ({ world, user, input }) => input.forEach((id) => {
    const { subject, staff } = findOwnStaff({ world, user }, id)
    subject.staff.splice(subject.staff.indexOf(staff), 1)
  })),

  get('/app/region/appRegionOrder/statisticsOrder', ({ world, seller: { shop } }) => ({ treatDelivery: countOrders(world, shop, [20, 21]) })),
  get('/app/supermarket/shopSupermarketOrder/statisticsOrder', ({ world, seller: { shop } }) => ({
    treatDeliveryCount: countOrders(world, shop, [20]),
    partDeliveryCount: countOrders(world, shop, [21]),
    orderCloseCount: countOrders(world, shop, [31]),
  })),
]

/**
 * Deletion sends a bare list of ids without a company, so the employee's id has to lead to the
 * company. Searching just the companies that the user owns doubles as the owner check: an
 * employee's request ends in the same refusal as an unknown id.
 */
function findOwnStaff({ world, user }: Pick<Call, 'world' | 'user'>, id: number | string) {
  const subject = world.subjects.find(({ ownerId, staff }) => ownerId === user.id && staff.some(staff => `${staff.id}` === `${id}`)) ?? refuse('员工不存在或已删除')
  return { subject, staff: find(subject.staff, id) }
}
