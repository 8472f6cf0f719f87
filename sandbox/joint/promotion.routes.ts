/*
 * Shows creators what their articles and videos sell and earn. An order counts as a creator's sale
 * when its work carries their user id and settlementState gives it a state. promotedWorks groups
 * these sales by work for the shop page, and the income page lists them one by one, together with
 * income that has no order. Nothing here changes world.
 */
import type { User } from '../people/users'
import type { World } from '../world'
import { stateMachineOf } from '../orders/stateMachines'
import { countMarks } from '../people/marks'
import { find, get } from '../route'
import { settlementState } from '../selling/account'
import { dayOf } from '../time'
import { sum, yuan } from '../wallet/money'

// Creators' income from goods that they recommend in articles and videos.

const incomes = (world: World, user: User) => world.movements.filter(({ userId, account }) => userId === user.id && account === 'shopCommercePrice')

/** Orders that came from the user's articles and videos, without refunded ones. */
const salesOf = (world: World, user: User) => world.orders.flatMap(order => order.work?.userId === user.id && settlementState(order) ? [{ order, work: order.work }] : [])

/** The user's articles and videos with goods. */
function promotedWorks(world: World, user: User) {
  // Articles and videos keep their poster in different fields, so the caller passes a function
  // that reads it. Works without goods are left out.
  const own = <Work extends World['articles'][0] | World['videos'][0]>(works: Work[], worksType: number, posterOf: (work: Work) => string) =>
    works.filter(({ userId, specIds }) => userId === user.id && specIds.length).map((work) => {
      // Both type and id must match, since an article and a video are told apart by type. The sale
      // count below includes pending orders, while incomePrice adds only settled commissions.
      const sales = salesOf(world, user).filter(({ work: { type, id } }) => type === worksType && id === work.id)
      return {
        id: work.id,
        worksId: work.id,
        worksType,
        worksTypeText: worksType === 1 ? '图文' : '视频',
        title: work.title,
        posterImg: posterOf(work),
        createTime: dayOf(work.time),
        tackCount: work.views,
        collectCount: countMarks(world, 'collect', { type: worksType, contentId: work.id }),
        sale: sum(sales.flatMap(({ order }) => order.lines.map(({ count }) => count))),
        incomePrice: yuan(sum(sales.filter(({ order }) => settlementState(order) === 'settled').map(({ work }) => work.commission))),
      }
    })
  return [...own(world.articles, 1, ({ posterImg }) => posterImg), ...own(world.videos, 2, ({ coverImg }) => coverImg)]
}

export default [
  get('/app/commerce/commerceShop/commerceShopOperate', ({ world, user, page }) => {
    // Turns the number in the code into an index: 'vip2' gives 1, so 20 goods and a ratio of 85. A
    // code below 'vip1' gives -1, and both fields are then undefined.
    const level = Number(user.vipCode.slice(3)) - 1
    return {
      taskOperate: yuan(sum(incomes(world, user).map(({ cents }) => cents))),
      commerceNum: [5, 20, 50, 9999][level],
      incomeRatio: [80, 85, 90, 95][level],
      commerceWorksListVoList: page(promotedWorks(world, user)).datas,
    }
  }),
  get('/app/commerce/commerceShop/incomeDetail', ({ world, user, input, page }) => {
    const works = promotedWorks(world, user)
    const sales = salesOf(world, user)
    // Seeded income has no order.
    const seededIncomes = incomes(world, user).filter(({ title }) => !world.orders.some(({ orderNo }) => title.endsWith(orderNo)))
    // Both sources are joined, filtered by date and sorted newest first before paging, so that
    // pages follow one order across them. Income whose title ends with an existing order number
    // was left out above, because such an order would otherwise show up twice.
    return page([
      ...sales.map(({ order, work }) => {
        // The order's userId is the buyer, while the rows for income without an order show the
        // creator's own name and mobile number.
        const { nickName, mobile } = find(world.users, order.userId)
        return {
          id: order.id,
          date: order.createTime,
          settlementStateText: settlementState(order) === 'settled' ? '已结算' : '待结算',
          goodsName: order.lines[0].name,
          username: nickName,
          tep: mobile,
          worksName: works.find(({ worksId, worksType }) => worksId === work.id && worksType === work.type)?.title,
          goodsPubHirePrice: yuan(work.commission),
          orderStatusText: stateMachineOf(order).texts[order.status],
        }
      }),
      ...seededIncomes.map(({ id, time, title, cents }) => ({
        id,
        date: time,
        settlementStateText: '已结算',
        goodsName: title,
        username: user.nickName,
        tep: user.mobile,
        worksName: works[0]?.title,
        goodsPubHirePrice: yuan(cents),
        orderStatusText: '已完成',
      })),
    ].filter(({ date }) => dayOf(date).startsWith([input.yearTime, input.monthTime].filter(Boolean).join('-'))).sort((one, other) => other.date - one.date)).datas
  }),
]
