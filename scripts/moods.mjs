// npm run moods [-- word…]: opens every screen, or those whose route contains one of the words, with nine kinds of server
// replies: normal, late, empty, rows with ids only, records without texts and figures, errors, HTML, wrong values, and none.
// Lists the screens that throw, can't be drawn, stay blank, load forever, run text as markup, or show a missing value as
// "undefined", "null" or "NaN". With late replies and pictures, it lists the screens whose contents jump.
import { execSync } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { cpus } from 'node:os'
import process from 'node:process'
import { setTimeout } from 'node:timers/promises'
import { openPhone, serve, signIn } from './serve.mjs'

/**
 * A screen that inserts this as HTML creates an element with an onerror attribute, which look()
 * searches for. Shown as plain text, it creates no element.
 */
const MARKUP = '<img src=x onerror="">'

/** Replaces each value of a record. Objects and lists keep their shape down to this depth. */
function replaced(value, leaf, depth = 9) {
  // Each level uses up one of the depth. At zero, a list or an object becomes a single leaf, which
  // also ends the recursion.
  if (Array.isArray(value))
    return depth ? value.map(row => replaced(row, leaf, depth - 1)) : leaf('')
  if (value && typeof value === 'object')
    return depth ? Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, replaced(inner, leaf, depth - 1)])) : leaf('')
  return leaf(value)
}

/** Keeps only the ids of rows. Other values are removed. */
function bare(value) {
  // Rows aren't searched further, so lists inside them disappear as well. For example, { total: 3,
  // datas: [{ id: 5, name: 'a' }] } becomes { datas: [{ id: 5 }] }.
  if (Array.isArray(value))
    return value.map(row => row && typeof row === 'object' ? { id: row.id } : row)
  return value && typeof value === 'object'
    ? Object.fromEntries(Object.entries(value).filter(([key, inner]) => key === 'id' || (inner && typeof inner === 'object')).map(([key, inner]) => [key, key === 'id' ? inner : bare(inner)]))
    : value
}

/** Keeps the ids, states, types and pictures of all records. Other values are removed. */
function gappy(value) {
  if (Array.isArray(value))
    return value.map(gappy)
  // A key that holds an object or a list stays whatever its name, so the shape of the reply
  // survives. Of the simple values, goodsId, orderStatus and goodsImg stay, while name and price
  // go. Only "id" must be at the end of the key; the other words may stand anywhere in it.
  return value && typeof value === 'object'
    ? Object.fromEntries(Object.entries(value).filter(([key, inner]) => /id$|state|status|type|img|image/i.test(key) || (inner && typeof inner === 'object')).map(([key, inner]) => [key, gappy(inner)]))
    : value
}

/**
 * Each function receives the data of the real reply. An object it returns is laid over the reply's
 * envelope, a text is sent as an HTML page with status 502, and undefined breaks the connection.
 * The first two do the same but must stay separate functions, because the code below recognizes a
 * mood by comparing the function itself.
 */
const MOODS = {
  'normally': data => ({ data }),
  'late': data => ({ data }),
  'with nothing': () => ({ data: null }),
  'with bare rows': data => ({ data: bare(data) }),
  'with gaps': data => ({ data: gappy(data) }),
  'with refusals': () => ({ code: 500, msg: '暂时无法处理', data: null }),
  'with HTML': () => '<!doctype html><h1>502 Bad Gateway</h1>',
  'with nonsense': data => ({ data: replaced(data, value => typeof value === 'number' ? [MARKUP, value] : MARKUP) }),
  'not at all': () => undefined,
}

/** How many milliseconds later replies and pictures arrive in the late mood. */
const LATE = { reply: 400, picture: 1500 }
/** Google calls less than this layout shift good. */
const MAX_SHIFT = 0.1

/** Returns the largest sum of layout shifts within five seconds, without a second's pause, as Google's CLS does. */
function layoutShift(entries) {
  let worst = 0
  // The infinite times make the first entry open a group of its own. Entries must be in order of
  // time. Shifts of 0.06 at 100 ms, 0.07 at 900 ms and 0.09 at 3000 ms give 0.13: the third comes
  // after a pause of 2100 ms and starts again at 0.09.
  let group = { value: 0, start: -Infinity, end: -Infinity }
  for (const { startTime, value } of entries) {
    if (startTime - group.end > 1000 || startTime - group.start > 5000)
      group = { value: 0, start: startTime }
    group.value += value
    group.end = startTime
    worst = Math.max(worst, group.value)
  }
  return worst
}

/** Returns the date in China this number of days ago. */
const dayBefore = days => new Date(Date.now() + (8 - days * 24) * 3_600_000).toISOString().slice(0, 10)
/**
 * China is eight hours ahead of UTC, so adding them before reading the UTC date gives the Chinese
 * date on a computer in any time zone. At 17:00 UTC on 1 May it is already 2 May.
 */
const TODAY = dayBefore(0)

execSync('npx vite build --mode bench --logLevel error', { stdio: 'inherit' })
const server = await serve({ built: true })
/**
 * Must come before the tables below, which call example() while they are being built.
 */
const examples = await (await fetch(`${server.url}sandbox/examples`)).json()

/** Returns a seeded record by kind and state, as /sandbox/examples names them. */
function example(name) {
  // Stops the run at once. Otherwise a missing record would surface later as an unclear error on
  // reading its id.
  if (!examples[name])
    throw new Error(`The sandbox server has no example "${name}"`)
  return examples[name]
}
/**
 * Shared by several queries and by the stored orders, so that id and order number belong to the
 * same record.
 */
const BOUGHT = example('eCommerce 50')

/** Query of each screen, with seeded records of the signed-in user. The first match counts. */
const QUERIES = [
  ['community/client/supermarket/goods', 'goodsId=3301006203'],
  ['mine/order/movie', `id=${example('film paid').id}`],
  ['sellerManage/eCommerce/order/tklists', `id=${example('sold eCommerce refund 90').id}`],
  ['sellerManage/eCommerce/order', `id=${example('sold eCommerce 30').id}`],
  ['sellerManage/eCommerce/goods', 'id=6111'],
  ['sellerManage/supermarket/orderlist/tklists', `id=${example('sold supermarket refund 90').id}`],
  ['sellerManage/supermarket/orderlist', `id=${example('sold supermarket 20').id}`],
  ['sellerManage/supermarket/goods', 'id=6231'],
  ['sellerManage/serve/goods', 'id=8701'],
  ['community/manage/sequence', 'id=7831'],
  ['operateCenter/project/profit', `y=${TODAY.slice(0, 4)}&m=${TODAY.slice(5, 7)}`],
  ['operateCenter/project', 'careerId=9601&proId=8401&userid=1001&role=1&manageUserId=1001'],
  ['operateCenter/resourceGoods', 'amount=145.6'],
  ['areaSpecialty/store', 'businessId=4001&storeType=1'],
  ['areaSpecialty', 'goodsId=6001'],
  ['buyGoods/store', 'businessId=4002&storeType=1'],
  ['supermarket/store', 'businessId=4010&storeType=4'],
  ['buyGoods', 'goodsId=6101&id=5100'],
  ['supermarket/goods', 'goodsId=6201'],
  ['selectGoods', 'goodsId=6301'],
  ['welfareGoods', 'goodsId=6321'],
  ['resourceGoods', 'goodsId=6001&shopGroupId=6001&shopId=60010&worksUserId=1002&worksId=7101&worksType=1'],
  ['cloudWarehouse', 'id=5100&title=食品云仓'],
  ['/goodsDetail', 'shopGroupId=6001&shopId=60010&isChoose=2'],
  ['creationImgText', 'id=7101'],
  ['videoImg', 'url=/media/videos/7201.mp4'],
  ['creationVideo', 'id=7201'],
  ['movie/confirm-order', `data=${encodeURIComponent('[{"SeatCode":1,"RowNum":"3","ColumnNum":"1"}]')}`],
  ['movie', 'cinemaId=8101&id=8002'],
  ['serve', 'shopId=8601&goodsId=8701&serveTypeId=4&serveTypeName=就医陪诊'],
  ['mine/vip/order', 'code=vip3'],
  ['mine/home', 'userId=1002&type=2&title=我的关注'],
  ['mine/wealth/other', 'title=福利卷&code=3-3,6-1&keyName=gift'],
  ['mine/order/shop/Refund', `id=${example('eCommerce refund 93').id}`],
  ['mine/order/shop/refund', `id=${example('eCommerce 20').lines[0].id}&isd=1`],
  ['mine/order/bldshop/Refund', `id=${example('supermarket refund 90').id}`],
  ['mine/order/items/Refund', `id=${example('project refund 90').id}`],
  ['mine/order/items/refund', `id=${example('project 30').id}&isd=2`],
  ['mine/order/hujiao/yyfwlists', `id=${example('booking 3').id}`],
  ['mine/order/hujiao/xqfwlists', `id=${example('demand 3').id}`],
  ['mine/order/bldshop', `id=${example('supermarket 50').id}`],
  ['mine/order/items', `id=${example('project 52').id}&isd=1`],
  ['mine/order/community', `id=${example('community 50').id}`],
  ['mine/order', `id=${BOUGHT.id}&isd=1`],
  ['project/client', 'id=8401'],
  ['project/manage/order/dslist', `id=${example('sold project 31').id}`],
  ['project/manage/order/tklists', `id=${example('sold project refund 90').id}`],
  ['project/manage/afterSale/detail', `id=${example('sold project refund 90').id}`],
  ['project/manage/goods/editGoods/index', 'id=8423'],
  ['project/manage', 'projectSquareId=8505&type=1'],
  ['community/client/sequence', 'id=7831'],
  ['community/manage/goods', 'id=3301006203'],
  ['operateCenter/community/activity', 'type=1'],
  ['community/client/activity', 'id=7861'],
  ['community/client/regionalNotice', 'id=7841'],
  ['logistics', `orderSn=${BOUGHT.orderNo}`],
]

/**
 * One record for several kinds of goods: it is stored under five keys in KEPT and also passed to a
 * screen in PASSED.
 */
const CHOSEN = { id: 60010, name: '高山云雾茶', specName: '50g', goodsImg: '/media/goods/6001.webp', price: 60, buyNum: 2, shopName: '山里人家', storeId: 3001, storeInfo: { id: 3001 }, businessId: 4001 }
/**
 * Carries the id and the state under two names each, since it is stored under two keys in KEPT.
 */
const ORDER = { id: BOUGHT.id, orderId: BOUGHT.id, orderNo: BOUGHT.orderNo, orderStatus: 20, status: 20, shopMallOrderGoodsList: [], shopSupermarketOrderGoodsList: [] }
/** The community chosen on the home tab. */
const COMMUNITY = { id: 7802, communityName: '桂花苑', cityId: 330100 }
/** Values that other screens leave in the phone's storage. */
const KEPT = {
  'VLM_SELLER': { businessId: 4002, staffId: 0, type: 0, info: { id: 4002 } },
  'VLM_REGIONAL_COMPANY': { id: 330100 },
  'VLM_OPERATED_COMMUNITY': COMMUNITY,
  'VLM_OPERATED_STORE': { id: 7812 },
  'VLM_DEFAULT_RECEIVE_ADDRESS': { id: 2001, name: '林小满', tep: '13800000001', addressDetail: '浙江省 杭州市 西湖区 文三路 138 号', provinceId: 330000, cityId: 330100, districtId: 330106 },
  ...Object.fromEntries(['specialty', 'buyGoods', 'supermarket', 'selectGoods', 'welfareGoods'].map(kind => [`${kind}OrderGoodsInfo`, CHOSEN])),
  'projectOrderGoodsInfo': { id: 84010, specName: '四人桌', buyNum: 1, projectSquareId: 8501, distributeType: '2' },
  'cartOrderGoodsInfo': [{ cartId: example('cart').cartId }],
  'communitySupermarketCartId': [1],
  'communitySolitaireGoodsVoList': { shopId: 7811, communitySolitaireGoodsVoList: [{ solitaireGoodsId: 783100, number: 1 }] },
  'communityActivityOrderInfo': { id: 7861, activityType: 1, title: '周末咖啡局', price: 39 },
  'communityActivityCrowdOrderInfo': { id: 7902, name: '海边的阿珍', img: ['/media/people/1003.webp'] },
  'serveOrderServeInfo': { id: 8701, shopId: 8601, name: '日常保洁', serTypeVoList: [{ id: 87010, name: '普通清洁', price: 50 }] },
  'deliverGoods': ORDER,
  'bldshoplist': ORDER,
  'successlist': { id: BOUGHT.id, goodsName: '高山云雾茶', goodsNum: 1, orderPrice: 60 },
  'more-project-BU-Info': { careerId: 9601, careerName: '西湖生活事业部' },
  'preBindCompanyInfo': { businessName: '西湖山货有限公司' },
  'movieData': { cinemaId: 8101, showId: `8101-${Date.parse(`${TODAY}T00:00:00+08:00`)}-0-4` },
  'imgPageParams': { title: '图片', imgList: ['/media/goods/6001.webp'] },
  'webViewParams': 'https://example.com/',
  'chooseManagerTool': { name: '系统管理', chileList: [{ name: '代充', code: 'a' }] },
  'previewVideoParams': '/media/videos/7201.mp4',
}
/** Values that other screens pass to these. */
const PASSED = [
  ['resourceGoods/order', CHOSEN],
  ['serve/callout/wait', { content: '修水管', audioUrl: '' }],
  ['activity/activityDesc', [{ type: 'text', text: '周末咖啡局' }]],
  ['community/goods/addGoods', [{ goodsId: 6201, name: '牛奶', pubHirePrice: 1 }]],
  ['activity/activity/submit', { form: { activityType: '1', blocks: [], media: [], title: '', labels: [], time: { start: '', end: '' }, address: '', price: '', buckleProfit: '' } }],
]
/**
 * Holds a part of the route, the shop's id and its trade. look() takes the first match and unpacks
 * it immediately, so each route must match an entry.
 */
const SHOPS = [['sellerManage/supermarket', 3011, 4], ['sellerManage/serve', 8601, 3], ['', 3002, 1]]

const words = process.argv.slice(2)
/**
 * A file such as mine/set/about/index.vue becomes the route /pages/mine/set/about/index.
 * Components aren't screens and are left out.
 */
const routes = readdirSync('src/pages', { recursive: true })
  .filter(file => file.endsWith('.vue') && !file.includes('components/'))
  .map(file => `/pages/${file.slice(0, -'.vue'.length)}`)
  .filter(route => !words.length || words.some(word => route.includes(word)))

/** Screens that need another value in `QUERIES`, `KEPT` or `PASSED`. */
const skipped = []
/** Requests that the server refuses even in normal mode. Another id would show more of the screen. */
const refused = []

/**
 * Opens one signed-in browser that is used for many screens. The current mood is shared by look()
 * and the request handlers, so calls of look() on the same phone must not overlap.
 */
async function phone() {
  const { browser, page } = await openPhone({ deviceScaleFactor: 1 })
  await signIn(page, server.url)
  let mood
  // Holds the delays that are still running, so that waitForDelayed() knows when the last one has
  // ended.
  const delayed = new Set()
  async function delay(time) {
    // This setTimeout comes from node:timers/promises and returns a promise, which serves as the
    // entry in the set.
    const end = setTimeout(time)
    delayed.add(end)
    await end
    delayed.delete(end)
  }
  async function waitForDelayed() {
    // The wait comes before the test, so requests that follow from an earlier reply have time to
    // start a delay of their own. The deadline ends the wait for a screen that keeps asking.
    const deadline = Date.now() + 15_000
    do await page.waitForTimeout(700)
    while (delayed.size && Date.now() < deadline)
  }
  // Moves 50 pixels per frame, 3000 in all, so that content further down comes into view
  // gradually. The last element with a route is the front screen. If it has nothing to scroll,
  // this throws and the error is listed as a fault.
  const scrollDown = () => page.evaluate(async () => {
    const screen = [...document.querySelectorAll('[data-route]')].at(-1).querySelector('.screen-scroll')
    for (let step = 0; step < 60; step++) {
      screen.scrollBy(0, 50)
      await new Promise(requestAnimationFrame)
    }
  })
  await page.route(/\/(app|v3|file)\//, async (route) => {
    // The next screen may change `mood` before this reply arrives.
    const change = mood
    // No mood is set while look() prepares the page, so those requests pass unchanged.
    if (!change)
      return route.continue()
    // The server is asked in all moods, even if its reply is then thrown away. A failed request or
    // a reply that isn't JSON leaves the envelope undefined and is aborted below.
    const reply = await route.fetch().catch(() => undefined)
    const envelope = await reply?.json().catch(() => undefined)
    const changed = change(envelope?.data)
    // The test is limited to the normal mood because another mood sends refusals itself.
    if (change === MOODS.normally && envelope?.code === 500)
      refused.push(`${new URL(route.request().url()).pathname} (${envelope.msg})`)
    if (change === MOODS.late)
      await delay(LATE.reply)
    // The page may have moved on by now, and then aborting or answering fails. That is no fault of
    // the screen, so the error is dropped.
    if (!envelope || !changed)
      return route.abort().catch(() => {})
    return route.fulfill(typeof changed === 'string'
      ? { status: 502, contentType: 'text/html', body: changed }
      : { response: reply, json: { ...envelope, ...changed } }).catch(() => {})
  })

  await page.route(/\/media\//, async (route) => {
    if (mood === MOODS.late)
      await delay(LATE.picture)
    return route.continue().catch(() => {})
  })

  return {
    close: () => browser.close(),
    /** Opens a screen with this kind of replies and returns its faults. */
    async look(target, change) {
      const errors = []
      // Framed web pages may not read the storage.
      const recordError = ({ message }) => message.includes('localStorage') || errors.push(message)
      page.on('pageerror', recordError)
      // Cleared before the first navigation, so that the last mood doesn't alter the replies the
      // app needs to start.
      mood = undefined
      // A page of the same origin gives access to the app's storage before the app starts. It also
      // forces a full load afterwards: going from one hash to another would keep the old app with
      // its state.
      await page.goto(`${server.url}sandbox`)
      const [, shop, trade] = SHOPS.find(([part]) => target.includes(part))
      await page.evaluate(kept => Object.entries(kept).forEach(([key, value]) => localStorage.setItem(key, JSON.stringify(value))), { ...KEPT, VLM_SELLER_SHOP: shop, VLM_SELLER_SHOP_TYPE: trade })
      // The app starts on a plain screen first, because the target is opened from within the app,
      // together with the values passed to it.
      await page.goto(`${server.url}#/pages/mine/set/about/index`)
      await page.locator('#splash').waitFor({ state: 'detached' })
      // Set only after the start, so the mood affects the target rather than the launch of the
      // app.
      mood = change
      await page.evaluate(([target, passed, community]) => {
        // look() later reads this entry as the error that the target threw, so one left from the
        // start must go.
        localStorage.removeItem('errlog')
        window.$store.community.updateChooseCommunityData(community)
        window.shifts = []
        // Observes only shifts from now on, so those of the first screen don't count.
        new PerformanceObserver(list => window.shifts.push(...list.getEntries())).observe({ type: 'layout-shift' })
        // Safari doesn't hold the content in place when something above it grows.
        document.head.append(Object.assign(document.createElement('style'), { textContent: '* { overflow-anchor: none !important }' }))
        // Not awaited, so a screen that never finishes opening can't hold up the check.
        void window.$askPage(target, passed)
      }, [target, PASSED.find(([part]) => target.includes(part))?.[1], COMMUNITY])
      await page.waitForTimeout(1000)
      if (change === MOODS.late) {
        await waitForDelayed()
        // Scrolling can request more rows and pictures, which arrive late as well. That is why the
        // wait is repeated after it.
        await scrollDown()
        await waitForDelayed()
      }
      else {
        // The network counts as idle after half a second without requests. A screen that keeps
        // asking never gets there, and the timeout is recorded as its fault.
        await page.waitForLoadState('networkidle', { timeout: 10_000 }).catch(() => errors.push('asks the server without end'))
        await page.waitForTimeout(300)
      }
      const readScreen = () => page.evaluate((route) => {
        const front = [...document.querySelectorAll('[data-route]')].at(-1)
        // These texts are seen or read aloud but aren't part of textContent. join() turns absent
        // properties into empty texts, so the search finds only missing values that the app itself
        // wrote out as words.
        const texts = [...document.querySelectorAll('#app *')].flatMap(({ ariaLabel, alt, placeholder, value }) => [ariaLabel, alt, placeholder, value])
        return {
          isOpen: front?.dataset.route === route,
          text: front?.textContent.trim() ?? '',
          pictures: front?.querySelectorAll('img, svg, canvas, video, iframe').length,
          waits: !!front?.querySelector('.van-loading, [aria-label="正在加载"]'),
          isBroken: !!front?.querySelector('.broken-text'),
          // The content security policy blocks the script, so the test looks for its attribute.
          marked: !!document.querySelector('[onerror]'),
          missing: [document.body.textContent, ...texts].join('\n').match(/.{0,12}(?:undefined|null|NaN).{0,12}/)?.[0],
          thrown: localStorage.getItem('errlog'),
        }
      }, target.slice(1).split('?')[0])
      let state = await readScreen()
      // The app left the screen because a value is missing.
      if (!state.isOpen && change === MOODS.normally)
        skipped.push(target.split('?')[0])
      // Another screen is in front now, so its text and its state of loading say nothing about the
      // target. The text "back" keeps it from being listed as blank. Thrown errors, markup and
      // missing values still count.
      if (!state.isOpen)
        state = { ...state, text: 'back', waits: false, isBroken: false }
      // A slow screen gets one more chance: it is listed only if it still shows the loading sign
      // 2.5 seconds later.
      if (state.waits) {
        await page.waitForTimeout(2500)
        state = await readScreen()
      }
      page.off('pageerror', recordError)
      // Shifts soon after a tap or key press are expected and don't count. The entries are copied
      // into plain objects to pass from the page to Node. In other moods the result is false,
      // which never reaches the limit.
      const shift = change === MOODS.late && layoutShift(await page.evaluate(() => window.shifts.filter(({ hadRecentInput }) => !hadRecentInput).map(({ startTime, value }) => ({ startTime, value }))))
      return [
        ...errors,
        // An error is fine if the screen offers a retry.
        state.thrown && !/重新加载|重新计算|点击重试/.test(state.text) && `throws: ${JSON.parse(state.thrown).message}`,
        state.isBroken && 'can\'t be drawn',
        !state.text && !state.pictures && 'stays blank',
        state.waits && 'waits for ever',
        state.marked && 'runs text as markup',
        shift >= MAX_SHIFT && `jumps by ${shift.toFixed(2)}`,
        state.missing && `shows "${state.missing}"`,
      ].filter(Boolean)
    },
  }
}

const jobs = routes.flatMap(route => Object.keys(MOODS).map(mood => ({ route, mood })))
let faults = 0
// Uses half as many browsers as there are processors, but at least one. Array.from drops a
// fraction, so three processors give one browser.
await Promise.all(Array.from({ length: Math.max(1, cpus().length / 2) }, async () => {
  const visitor = await phone()
  // All visitors take from the same list. Nothing is awaited between looking and taking, so no job
  // is done twice, and a visitor stops when the list is empty.
  for (let job = jobs.shift(); job; job = jobs.shift()) {
    const { route, mood } = job
    // The first match wins, so longer parts must come before those they contain: mine/order/movie
    // stands before mine/order and movie. Upper and lower case differ, as in Refund and refund.
    const query = QUERIES.find(([part]) => route.includes(part))?.[1] ?? 'id=1&type=1&title=标题'
    // A check that breaks off becomes a fault with the first line of its message, and the visitor
    // goes on with the next job.
    const problems = await visitor.look(`${route}?${query}`, MOODS[mood]).catch(error => [error.message.split('\n')[0]])
    if (problems.length) {
      // Counts a screen once per mood, however many problems it has there.
      faults++
      console.info(`${route} answered ${mood}: ${problems.join('; ')}`)
    }
  }
  await visitor.close()
}))
console.info(`${routes.length} screens in ${Object.keys(MOODS).length} moods, ${faults} faults`)
if (skipped.length)
  console.info(`Not opened, because a value is missing: ${skipped.join(' ')}`)
if (refused.length)
  console.info(`Refused, because the record doesn't exist: ${refused.join(', ')}`)
await server.close()
process.exit()
