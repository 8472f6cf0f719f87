/*
 * Serves the workbench of a project party: its profile and news, the figures of a month, the
 * staff, and the account with its withdrawals. Handlers resolve the party or its company through
 * `partyOf` or `companyOf`, which also take the permission code to check, before they read or
 * change its data. `salesOf` supplies the month's orders to the figures, the order list and the
 * settlement log. Amounts stay in cents until `yuan` converts them for the response.
 */
import type { Call } from '../route'
import { stateMachineOf } from '../orders/stateMachines'
import { find, get, post } from '../route'
import { accountOf, incomeOf, saveBankAccount, settlementState, withdrawalInfo, withdrawalRows, withdrawBalance } from '../selling/account'
import { saveStaff } from '../selling/subjects'
import { dayOf } from '../time'
import { sum, yuan } from '../wallet/money'
import { PARTY_MENU } from './menu.seed'
import { companyOf, partyOf, receivedCash } from './party'

const SETTLED = { settled: '已结算', waiting: '待结算' }
/**
 * Compares text by prefix, so `month` must be written just as `dayOf` writes it, including a
 * leading zero.
 */
const isInMonth = ({ year, month }: Call['input'], time: number) => dayOf(time).startsWith(`${year}-${month}`)

/** The party's orders of the requested month. */
function salesOf({ world, input }: Call, shopId: number) {
  // `filter` makes a new array, so sorting newest first leaves the order of `world.orders` alone.
  // `stage` can be empty; the callers decide what to do with such orders.
  return world.orders
    .filter(order => order.shopId === shopId && isInMonth(input, order.createTime))
    .sort((one, other) => other.createTime - one.createTime)
    .map(order => ({ order, stage: settlementState(order), buyer: find(world.users, order.userId, '用户') }))
}

/** Endpoints of the project party's workbench. The party follows from the signed-in user. */
export default [
  get('/app/project/projectSquareInfo/projectMineIndex', (call) => {
    const { id, shopName: name, logo } = partyOf(call)
    const { name: businessName, licence } = companyOf(call)
    return { info: { id, name, logo, businessName, businessLicense: licence && '/media/projects/licence.webp' }, accName: call.user.realName || call.user.nickName, accMobile: call.user.mobile }
  }),
  post('/app/project/projectSquareInfo/updateProjectInfo', (call) => {
    // Both fields are overwritten together. One that is missing from the input becomes an empty
    // string, so the app has to send the unchanged one too.
    const { name, logo } = call.input
    Object.assign(partyOf(call, 'proinfo:edit'), { shopName: `${name ?? ''}`, logo: `${logo ?? ''}` })
  }),
  get('/app/project/msg/proSysMsg', (call) => {
    const { id } = partyOf(call, 'tabbar:message')
    return call.page(call.world.partyNews.filter(({ shopId }) => shopId === id))
  }),

  get('/app/project/projectDataIndex', (call) => {
    const { world, input } = call
    const { id } = partyOf(call, 'tabbar:data')
    // The views hold the project's id under `goodsGroupId`. It is converted to a number first
    // because the ids are compared strictly.
    const isOwnProject = (goodsId: number) => world.goods.some(goods => goods.id === goodsId && goods.shopId === id)
    // An order counts as sold once it has a settlement state. The others still appear in the list
    // of `projectDataIndexPage`, without a state.
    const sold = salesOf(call, id).filter(({ stage }) => stage).map(({ order }) => order)
    // Refunds count in the month of the refund, not of the order: one made in March for a February
    // order lowers nothing in February. The order is looked up last, just for refunds that pass
    // the first two tests.
    const refunds = world.refunds.filter(({ state, time, orderId }) => state === 93 && isInMonth(input, time) && find(world.orders, orderId, '订单').shopId === id)
    return {
      lookNum: world.views.filter(({ goodsGroupId, time }) => isOwnProject(Number(goodsGroupId)) && isInMonth(input, time)).length,
      jointNum: world.units.flatMap(({ projects }) => projects).filter(({ projectId, time }) => isOwnProject(projectId) && isInMonth(input, time)).length,
      saleNum: sum(sold.flatMap(({ lines }) => lines).map(({ count }) => count)),
      salePrice: yuan(sum(sold.map(({ bill }) => bill.goods + bill.freight))),
      realPrice: yuan(sum(sold.map(receivedCash))),
      refundPrice: yuan(sum(refunds.map(({ amounts }) => amounts.cash))),
    }
  }),
  get('/app/project/projectDataIndexPage', call => call.page(salesOf(call, partyOf(call, 'tabbar:data').id).map(({ order, stage, buyer }) => ({
    id: order.id,
    time: order.createTime,
    state: stage && SETTLED[stage],
    orderNo: order.orderNo,
    buyName: buyer.realName || buyer.nickName,
    buyMobile: buyer.mobile,
    price: yuan(order.bill.goods + order.bill.freight),
    orderState: order.status,
  })))),

  get('/app/projectUser/projectUserMenu', (call) => {
    // Called for its permission check alone; the menu is the same for every party.
    partyOf(call, 'staff')
    return PARTY_MENU.tools.map(({ id, name, permissions }) => ({ id, name, sub: permissions.map(({ id, name }) => ({ id, name })) }))
  }),
  get('/app/projectUser/projectUserList', call => companyOf(call, 'staff').staff.map(({ id, name, mobile, menuIds }) => ({ id, name, mobile, menus: menuIds }))),
  post('/app/projectUser/projectAddUser', (call) => {
    const { world, input: { id, name, mobile, menuIds = [] } } = call
    const company = companyOf(call, 'staff')
    // With an id, the member is searched among this company's own staff, so another company's
    // staff can't be edited. Without one, `saveStaff` receives a blank member with a fresh id.
    const member = id ? find(company.staff, id, '员工') : { id: world.nextId(), mobile: '', name: '', menuIds: [] }
    saveStaff(world, company, member, { name: `${name ?? ''}`, mobile: `${mobile}`, menuIds: menuIds.map(Number) })
  }),
  post<(number | string)[]>('/app/projectUser/projectDelUser', (call) => {
    const company = companyOf(call, 'staff')
    // The app may send ids as numbers or as text, so both sides are compared as text. Ids that
    // match nobody change nothing.
    company.staff = company.staff.filter(({ id }) => !call.input.some(deletedId => `${deletedId}` === `${id}`))
  }),

  get('/app/project/projectSquareInfo/settlementInfo', (call) => {
    // `account` is optional: until a bank account is saved, the name and card are undefined while
    // the amounts are still shown.
    const company = companyOf(call, 'account')
    const { settled, pending, withdrawn, balance } = accountOf(call.world, company)
    return { accName: company.account?.name, card: company.account?.card, accountMoney: yuan(balance), alreadSetPrice: yuan(settled), waitSetPrice: yuan(pending), alreadTakePrice: yuan(withdrawn) }
  }),
  get('/app/project/projectSquareInfo/settlementLog', call => call.page(salesOf(call, partyOf(call, 'account').id).flatMap(({ order, stage, buyer }) => {
    // The row shows the first line of the order, but its amounts are those of the whole order.
    const { lines: [line], bill } = order
    // `flatMap` with an empty array drops the orders without a settlement state.
    return stage
      ? [{
          id: order.id,
          userName: buyer.realName || buyer.nickName,
          userMobile: buyer.mobile,
          settlementMsg: SETTLED[stage],
          proImg: line.img,
          proName: line.name,
          proSpec: line.specsName,
          proNum: line.count,
          totalPrice: yuan(bill.goods + bill.freight),
          dePrice: yuan(bill.offset + bill.use + bill.money),
          realPriec: yuan(receivedCash(order)),
          stateMsg: stateMachineOf(order).texts[order.status],
          preInPrice: yuan(incomeOf(call.world, order)),
        }]
      : []
  }))),
  get('/app/project/projectSquareInfo/accountInfo', (call) => {
    const { name: accountName, bank: backName, card, mobile: preMobile } = companyOf(call, 'account').account ?? {}
    return { accountName, backName, card, preMobile }
  }),
  post('/app/project/projectSquareInfo/addAccount', (call) => {
    // Maps the app's names to those of the stored account, the reverse of `accountInfo`.
    // `companyOf` runs as an argument, so its permission check comes before anything is saved.
    const { accountName: name, backName: bank, card, preMobile: mobile, smsCode } = call.input
    saveBankAccount(call.world, companyOf(call, 'account'), { name, bank, card, mobile }, 1004, smsCode)
  }),
  get('/app/project/projectSquareInfo/takeInfo', call => withdrawalInfo(call.world, companyOf(call, 'account'))),
  post('/app/project/projectSquareInfo/take', call => withdrawBalance(call.world, companyOf(call, 'account'), call.input.money)),
  get('/app/project/projectSquareInfo/takeLog', call => call.page(withdrawalRows(call.world, companyOf(call, 'account'), call.input))),
]
