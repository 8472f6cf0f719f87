/*
 * Serves the pages about business units, the projects they run and the money their members earn.
 * Requests that name a unit pass through findOwnUnit or findFoundedUnit, while lists of the user's
 * units come from openUnitsOf. Sales, marks and profit shares are worked out on request from the
 * orders, marks and movements in world, summed in cents and turned into yuan at the end. Months
 * travel as date prefixes, so an empty one means all time. Only creating, renaming or closing a
 * unit and removing a member change world.
 */
import type { GoodsSeed } from '../goods/goods.seed'
import type { User } from '../people/users'
import type { Region } from '../places/regions'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { BusinessUnit } from './units'
import { allGoods } from '../goods/editing'
import { VIP_NAMES } from '../people/users'
import { PROVINCES } from '../places/regions'
import { find, get, post, refuse } from '../route'
import { DAY, dayOf, weekdayOf } from '../time'
import { sum, yuan } from '../wallet/money'
import { findUnit, openUnitsOf } from './units'

/**
 * Must equal the account name that shareProfit credits in units.ts, or earnings finds no shares.
 */
const ACCOUNT = 'projectPrice'
/**
 * The titles are compared with movement titles, so they must match those that shareProfit writes.
 * The order matters too: salesFigures and the joint pages pick by index, and divType counts from
 * 1. It isn't the order of the role numbers, where 2 is service and 3 is sales.
 */
const PROFITS = ['管理分润', '销售分润', '服务分润', '总监分润', '绩效分润', '月度分红']

/**
 * A regional company is a shop of type 7 whose id is the code of its region, so no separate link
 * between the two is stored.
 */
const companyOf = (world: World, cityId: number) => world.shops.find(({ id, type }) => type === 7 && id === cityId)
/**
 * Region codes are strings, so the number is turned into text before comparing. Only the level
 * directly below the provinces is searched.
 */
const cityName = (cityId: number) => PROVINCES.flatMap(({ children = [] }) => children).find(({ code }) => code === `${cityId}`)?.name

function salesOf(world: World, projectId: number, month = '') {
  // The month is a prefix of the day text: '2024-05' keeps one month, '2024' a year, and the
  // default '' keeps every order.
  const orders = world.orders.filter(({ kind, status, createTime, lines }) => kind === 'project' && [30, 31, 40, 60].includes(status) && dayOf(createTime).startsWith(month) && lines.some(({ goodsId }) => goodsId === projectId))
  return { count: orders.length, cents: sum(orders.map(({ bill }) => bill.goods)) }
}

/** The user's profit shares, in one month or in total. */
function earnings(world: World, { id }: User, month = '') {
  // Requiring positive cents keeps money that leaves the account out of the earnings.
  return world.movements.filter(({ userId, account, cents, time }) => userId === id && account === ACCOUNT && cents > 0 && dayOf(time).startsWith(month))
}
const total = (rows: { cents: number }[]) => ({ money: yuan(sum(rows.map(({ cents }) => cents))), use: 0 })
/** The first unit with projects, because a new unit can't have earned anything yet. */
const earningUnit = (world: World, user: User) => openUnitsOf(world, user).find(({ projects }) => projects.length)
/**
 * Leaves out missing parts, so 2024 and 05 give '2024-05', a year alone gives '2024', and no input
 * gives '', which matches all dates.
 */
const monthText = ({ year, month }: { year?: string, month?: string }) => [year, month].filter(Boolean).join('-')

/**
 * The result depends on who asks: type is 1 for the founder and 2 for other members. The projects
 * are a preview of at most three, while projectNum counts them all.
 */
function unitRecord(world: World, user: User, unit: BusinessUnit) {
  return {
    careerId: unit.id,
    careerName: unit.name,
    careerType: unit.origin,
    type: unit.founderId === user.id ? 1 : 2,
    city: cityName(unit.cityId),
    corpName: companyOf(world, unit.cityId)?.shopName,
    projectNum: unit.projects.length,
    usersNum: unit.seats.length,
    users: unit.seats.map(({ userId, role }) => {
      const { id, icon, nickName, vipCode } = find(world.users, userId)
      return { id, role, img: icon, name: nickName, vip: VIP_NAMES[vipCode], vipCode }
    }),
    projects: unit.projects.slice(0, 3).map(({ projectId }) => {
      const { id, name } = find(allGoods(world), projectId, '项目')
      // No month is passed, so this is the sales amount of all time.
      return { id, name, saleAmount: yuan(salesOf(world, id).cents).toFixed(2) }
    }),
  }
}

/** Refuses the request if the unit is closed or the user isn't a member. */
function findOwnUnit({ world, user, input }: Call, id = input.careerId) {
  const unit = findUnit(world, id)
  // This check comes before the membership check, so a closed unit gives the same message to
  // members and strangers.
  if (unit.isClosed)
    refuse('该事业部已关闭')
  return unit.seats.some(({ userId }) => userId === user.id) ? unit : refuse('您不是该事业部成员')
}

/**
 * These requests carry the unit in id instead of careerId. Origin 1 is required as well, so a unit
 * that joinProject created for the user can't be renamed or closed here.
 */
function findFoundedUnit(call: Call) {
  const unit = findOwnUnit(call, call.input.id)
  return unit.founderId === call.user.id && unit.origin === 1 ? unit : refuse('只能管理自己组建的事业部')
}

function salesFigures(world: World, projectIds: number[], month: string, user?: User) {
  const sales = projectIds.map(id => salesOf(world, id, month))
  // Without a user there are no movements to filter, so the profit fields below add up empty lists
  // while the sales and marks are still counted.
  const earned = user ? earnings(world, user, month) : []
  const profitOf = (title: string) => total(earned.filter(movement => movement.title === title)).money
  // The content id is converted to a number because includes compares strictly and would never
  // match a string with a numeric project id.
  const marks = (action: string) => world.marks.filter(mark => mark.action === action && mark.contentKind === 'project' && projectIds.includes(Number(mark.contentId)) && dayOf(mark.time).startsWith(month)).length
  return {
    refNum: marks('forward'),
    lookNum: marks('look'),
    saleRealNum: sum(sales.map(({ count }) => count)),
    saleRealAmount: yuan(sum(sales.map(({ cents }) => cents))),
    manageAmount: profitOf(PROFITS[0]),
    saleAmount: profitOf(PROFITS[1]),
    serAmount: profitOf(PROFITS[2]),
    runAmount: profitOf(PROFITS[3]),
    meritsAmount: profitOf(PROFITS[4]),
    monthAmount: profitOf(PROFITS[5]),
  }
}

/**
 * Monday has index 0. The week input and advertisingMaterial count from 1, hence the week - 1 when
 * the name is looked up.
 */
const WEEKDAYS = ['周一', '周二', '周三', '周四', '周五', '周六', '周日']
const media = (type: string, url: string) => JSON.stringify([{ type, url }])

/** Advertising material that members share. It changes with the day of the week. */
function advertisingMaterial({ id, name, subtitle, media: own }: GoodsSeed, kind: number, week: number) {
  const pictures = own.filter(({ type }) => type === 'image')
  const video = own.find(({ type }) => type === 'video')
  // Builds the id from its digits: project 12, kind 3, week 5 and index 0 give 12000 + 300 + 50 +
  // 0 = 12350. Ids stay distinct only while the index is below 10, because index 10 of one day
  // equals index 0 of the next.
  const idOf = (index: number) => id * 1000 + kind * 100 + week * 10 + index
  // Rotates through the pictures by day: with three of them, day 3 takes index 0 and day 7 index
  // 1. Without pictures the remainder is NaN, the lookup finds nothing and the link gets an empty
  // url.
  const picture = pictures[week % pictures.length]?.url ?? ''
  // The lists for all kinds are built first and kind then picks one, so each entry must cope with
  // missing media. An unknown kind gives an empty list.
  return ({
    1: pictures.map(({ url }, index) => ({ id: idOf(index), title: name, link: media('image', url) })),
    2: [{ id: idOf(0), content: `${WEEKDAYS[week - 1]}好！${name}，${subtitle}。想体验的朋友，扫我海报上的码。` }],
    3: [{ id: idOf(0), title: `${name} 今日海报`, link: media('image', picture) }],
    4: video ? [{ id: idOf(0), title: name, link: media('video', video.url) }] : [],
    5: [{ id: idOf(0), link: media('audio', '/static/audio/order.mp3') }],
    6: [{ id: idOf(0), title: `了解${name}`, link: '/h5/share_7' }],
    7: [{ id: idOf(0), title: '老客户说', content: `带家人来过三次，${name}每次都没让人失望。`, link: media('image', picture) }],
  } as Record<number, object[]>)[kind] ?? []
}

function regionRecord(world: World, { code, name, children }: Region): object {
  // Calls itself for the children, so the result is as deep as the region tree. A region without
  // children gets no sub list.
  return { id: Number(code), name, corpName: companyOf(world, Number(code))?.shopName, sub: children?.map(child => regionRecord(world, child)) }
}

export default [
  get('/app/projectRun/projectRunIndex', ({ world, user }) => {
    const units = openUnitsOf(world, user)
    const referredMembers = world.users.filter(({ referrerId, vipCode }) => referrerId === user.id && vipCode === 'vip4').length
    return {
      vipCode: user.vipCode,
      vip: VIP_NAMES[user.vipCode],
      userImg: user.icon,
      userNickName: user.nickName,
      projectOffer: user.vipOffer,
      runer: units.some(({ seats }) => seats.some(({ userId, role }) => userId === user.id && role === 4)) ? 1 : 2,
      totalShare: total(earnings(world, user)).money,
      refJointNum: referredMembers,
      refJointNeedNum: 10,
      buyJointNum: world.memberships.filter(({ userId, vipCode }) => userId === user.id && vipCode === 'vip4').length,
      buyJointNeedNum: 5,
      createCarrerNum: units.filter(({ founderId, origin }) => founderId === user.id && origin === 1).length,
      joinCarrerNum: units.filter(({ founderId }) => founderId !== user.id).length,
      alreadJointProNum: new Set(units.flatMap(({ projects }) => projects.map(({ projectId }) => projectId))).size,
    }
  }),
  get('/app/projectRun/careerCreateMinePage', ({ world, user, input, page }) =>
    page(openUnitsOf(world, user).filter(({ name }) => name.includes(input.text ?? '')).map(unit => unitRecord(world, user, unit)))),
  post('/app/projectRun/careerClose', (call) => {
    // Closing only sets a flag. The unit stays in world.units, but openUnitsOf, findOwnUnit and
    // shareProfit pass over or refuse it from then on.
    findFoundedUnit(call).isClosed = true
  }),
  get('/app/projectRun/careerIndex', ({ world, user }) => {
    const deed = world.signedAgreements.find(({ userId }) => userId === user.id)
    // The lookbehind keeps the first six characters and masks the next eight, so a number of 18
    // characters still shows its last four. isDeed is 2 once the user has signed and 1 before.
    return { img: user.icon, realName: user.realName, card: user.idcard && user.idcard.replace(/(?<=^.{6}).{8}/, '********'), isDeed: deed ? 2 : 1, deedUrl: deed?.url }
  }),
  get('/app/projectRun/careerCity', ({ world }) => PROVINCES.map(province => regionRecord(world, province))),
  // With an id, the request only renames the unit.
  post('/app/projectRun/careerCreate', (call) => {
    const { world, user, input: { id, careerName, cityId, deedUrl } } = call
    if (!careerName)
      refuse('请输入事业部名称')
    // Returns before the checks below, so renaming needs no identity card, city or agreement, but
    // the user must have founded the unit.
    if (id)
      return void (findFoundedUnit(call).name = careerName)
    if (!user.idcard)
      refuse('请先实名认证')
    // A missing or malformed city becomes NaN, which equals no shop id, so it is refused here as
    // well.
    if (!companyOf(world, Number(cityId)))
      refuse('该区域还没有区域公司')
    if (!deedUrl)
      refuse('请签署协议')
    // Keeps one agreement per user: founding a second unit leaves the first url in place.
    if (!world.signedAgreements.some(({ userId }) => userId === user.id))
      world.signedAgreements.push({ userId: user.id, url: deedUrl })
    // The founder takes the manager's seat at once, which careerUserClear relies on. The unit
    // starts without projects, so earningUnit skips it until it has one.
    world.units.unshift({ id: world.nextId(), name: careerName, cityId: Number(cityId), founderId: user.id, origin: 1, seats: [{ userId: user.id, role: 1, time: world.now() }], projects: [] })
  }),
  get('/app/projectRun/careerProjectPage', call => call.page(findOwnUnit(call).projects.map(({ projectId, time }) => {
    const { id, name } = find(allGoods(call.world), projectId, '项目')
    // A tenth of the sales matches the percentages of the four roles in units.ts, 3 + 2 + 4 + 1.
    // Sales of 20000 cents give 2000 cents, shown as 20 yuan.
    return { id, proName: name, totalMoney: yuan(Math.round(salesOf(call.world, id).cents * 0.1)), totalUse: 0, jointTime: time }
  }))),
  get('/app/projectRun/careerUserInfo', (call) => {
    // Both ids are compared as text, because the one from the request may be a string.
    const { role, time, userId } = findOwnUnit(call).seats.find(({ userId }) => `${userId}` === `${call.input.userid}`) ?? refuse('该成员已离开事业部')
    const { icon, nickName, vipCode } = find(call.world.users, userId)
    return { img: icon, nickName, vipCode, vip: VIP_NAMES[vipCode], role, joinTime: time }
  }),
  get('/app/projectRun/careerUserData', call => salesFigures(call.world, findOwnUnit(call).projects.map(({ projectId }) => projectId), call.input.date, call.world.users.find(({ id }) => `${id}` === `${call.input.userid}`))),
  post('/app/projectRun/careerUserClear', (call) => {
    const unit = findOwnUnit(call)
    // findOwnUnit lets any member through, so the manager's role needs its own check.
    if (!unit.seats.some(({ userId, role }) => userId === call.user.id && role === 1))
      refuse('只有管理可以移出成员')
    // Seats with role 1 are kept whatever id is sent, so a manager can't remove themselves and
    // leave the unit without one. An unknown id changes nothing.
    unit.seats = unit.seats.filter(({ userId, role }) => role === 1 || `${userId}` !== `${call.input.userid}`)
  }),

  get('/app/project/runProInfo', (call) => {
    const { id: careerId, name: careerName, projects } = findOwnUnit(call)
    const { projectId, time } = projects.find(({ projectId }) => `${projectId}` === `${call.input.proId}`) ?? refuse('该事业部没有联营这个项目')
    return { name: find(allGoods(call.world), projectId).name, totalMoney: yuan(Math.round(salesOf(call.world, projectId).cents * 0.1)), totalUse: 0, careerId, careerName, joinTime: time }
  }),
  get('/app/project/runMedia', ({ world, user: _, input }) => {
    const now = world.now()
    // Used as an index into WEEKDAYS, with Monday as 0. If week is missing or 0, today + 1 stands
    // in for it. The dates count from today: on a Wednesday, index 0 is two days back and index 6
    // four days ahead.
    const today = weekdayOf(now)
    return {
      datas: advertisingMaterial(find(allGoods(world), input.proId, '项目'), Number(input.contentType), Number(input.week) || today + 1),
      weeks: WEEKDAYS.map((week, index) => ({ week, date: dayOf(now + (index - today) * DAY).slice(5), selected: index === today ? 1 : 0 })),
    }
  }),
  get('/app/project/runData', call => salesFigures(call.world, [Number(call.input.proId)], call.input.date, findOwnUnit(call) && call.user)),

  get('/app/joint/joinIndex', ({ world, user, input }) => total(earnings(world, user, monthText(input)))),
  get('/app/joint/joinIndexType', ({ world, user, input, page }) => {
    // divType 1 picks the first title. Reversing puts the movements that come last in
    // world.movements on the first page.
    const rows = earnings(world, user, monthText(input)).filter(({ title }) => title === PROFITS[Number(input.divType) - 1]).toReversed()
    // May be undefined, in which case the rows have no project or unit name and workProNum is 0.
    // If there is a unit, it has at least one project, so reading projects[0] below works.
    const unit = earningUnit(world, user)
    return {
      total: total(rows),
      page: page(rows.map(({ id, time, cents }) => ({
        id,
        time,
        state: '已结算',
        proName: unit && find(allGoods(world), unit.projects[0].projectId).name,
        careerName: unit?.name,
        saleName: user.nickName,
        saleMobile: user.mobile,
        orderState: '已完成',
        workProNum: unit?.projects.length ?? 0,
        totalWorkPrice: yuan(cents),
        money: yuan(cents),
        use: 0,
      }))),
    }
  }),
  get('/app/joint/joinBonusInfo', ({ world, user, input }) => {
    // The figures below are multiples of the user's own bonus: 100 yuan gives a moneyTotal of 2000
    // and 500 for each project. The time of a membership purchase is derived too, as three years
    // before its end.
    const rows = earnings(world, user, monthText(input)).filter(({ title }) => title === PROFITS[5])
    return {
      moneyTotalPo: total(rows),
      moneyTotal: total(rows).money * 20,
      projectDiv: earningUnit(world, user)?.projects.map(({ projectId }) => ({ name: find(allGoods(world), projectId).name, money: total(rows).money * 5 })),
      userOffer: user.vipOffer,
      totalOffer: sum(world.users.map(({ vipOffer }) => vipOffer)),
      userOffers: world.memberships.filter(({ userId, vipCode }) => userId === user.id && vipCode === 'vip4')
        .map(({ vipEndTime }) => ({ time: new Date(vipEndTime).setFullYear(new Date(vipEndTime).getFullYear() - 3), userMsg: '购买联营会员', beRefUname: user.realName, beRefUMobile: user.mobile, val: 1 })),
    }
  }),
  get('/app/joint/joinWagesInfo', ({ world, user, input }) => total(earnings(world, user, monthText(input)).filter(({ title }) => title === PROFITS[4]))),
  get('/app/joint/joinWagesInfoPage', ({ world, user, input, page }) => page(openUnitsOf(world, user).flatMap(({ projects }) => projects).map(({ projectId }) => ({
    proGroupId: projectId,
    proName: find(allGoods(world), projectId).name,
    meritPayInfo: JSON.stringify([{ meritPrice: 10_000, monthSum: 1000 }, { meritPrice: 50_000, monthSum: 3000 }]),
    users: world.orders.filter(({ kind, createTime, lines }) => kind === 'project' && dayOf(createTime).startsWith(monthText(input)) && lines.some(({ goodsId }) => goodsId === projectId))
      .map(({ createTime: time, userId, bill }) => {
        // The name and mobile number belong to the user who placed the order, not to a member of
        // the unit.
        const { nickName, mobile } = find(world.users, userId as Numeric)
        return { time, userName: nickName, userMobile: mobile, price: yuan(bill.goods) }
      }),
  })))),
]
