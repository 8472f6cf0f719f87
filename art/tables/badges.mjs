// White icons on coloured discs for goods, orders, services and tools. A kind looks the same on every screen.
import { badge, tile } from '../kit.mjs'

/**
 * Turns short names into full paths, so under('mPay', { zfb: … }) gives the key
 * static/mPay/zfb.png. The results are spread into one object below, where a repeated path would
 * silently replace the earlier picture; the same name in two folders, such as wx, is no clash.
 */
function under(folder, pictures) {
  return Object.fromEntries(
    Object.entries(pictures).map(([name, drawing]) => [`static/${folder}/${name}.png`, drawing]),
  )
}

/**
 * Each entry holds the icon name and the colour name. The order tabs below are made from all the
 * keys, so a kind added here also adds a tabIcon picture there. The tiles further down spell out
 * their own icon and colour and don't follow a change made here.
 */
const KINDS = {
  eCommerce: ['handbag-fill', 'red'],
  supermarket: ['storefront-fill', 'green'],
  project: ['briefcase-fill', 'blue'],
  serve: ['ticket-fill', 'purple'],
  callOut: ['phone-call-fill', 'orange'],
  community: ['buildings-fill', 'teal'],
}
/**
 * The stored pair is split up because badge takes the size between icon and colour: kind('serve',
 * 72) becomes badge('ticket-fill', 72, 'purple'). A name that isn't in KINDS throws while the
 * module loads, so a typing mistake shows at once.
 */
const kind = (name, size) => badge(KINDS[name][0], size, KINDS[name][1])

/**
 * Sizes are chosen by folder, and within the community folder by group: 88 for the first seven and
 * 64 for the last four. In the order tabs, the three callOut pictures written by hand have longer
 * names than the generated tabIcon-callOut, so they stand beside it and don't replace it.
 */
export default {
  ...under('tabbar/local/tabs', {
    zxp: badge('seal-check-fill', 80, 'red'),
    flp: badge('gift-fill', 80, 'orange'),
    yy: badge('popcorn-fill', 80, 'purple'),
    dy: badge('film-slate-fill', 80, 'blue'),
    bl: badge('storefront-fill', 80, 'green'),
  }),
  ...under('tabbar/local/community', {
    supermarket: kind('supermarket', 88),
    sequence: badge('users-three-fill', 88, 'orange'),
    matchmaking: badge('heart-fill', 88, 'pink'),
    travel: badge('suitcase-rolling-fill', 88, 'blue'),
    beauty: badge('flower-lotus-fill', 88, 'purple'),
    leisure: badge('confetti-fill', 88, 'yellow'),
    waitDone: badge('hand-heart-fill', 88, 'teal'),
    notice: badge('megaphone-simple-fill', 64, 'red'),
    style: badge('mountains-fill', 64, 'green'),
    demand: badge('note-pencil-fill', 64, 'orange'),
    hall: badge('lightning-fill', 64, 'blue'),
  }),
  ...under('tabbar/mine/order/tabs', {
    ...Object.fromEntries(Object.keys(KINDS).map(name => [`tabIcon-${name}`, kind(name, 72)])),
    'tabIcon-callOut-voice': badge('microphone-fill', 72, 'orange'),
    'tabIcon-callOut-need': badge('clipboard-text-fill', 72, 'blue'),
    'tabIcon-callOut-appointment': badge('calendar-check-fill', 72, 'green'),
  }),
  ...under('mine/cart', {
    dsicon: kind('eCommerce', 72),
    bdicon: kind('supermarket', 72),
    bigcar: badge('moped-fill', 88, 'orange'),
  }),
  ...under('commonUse/allSearch', {
    tc: badge('orange-fill', 48, 'yellow'),
    yy: badge('popcorn-fill', 48, 'purple'),
    dy: badge('film-slate-fill', 48, 'blue'),
    tt: badge('newspaper-fill', 48, 'orange'),
    gw: kind('eCommerce', 48),
  }),
  ...under('commonUse/share', {
    download: badge('download-simple-bold', 96, 'red'),
    wx: badge('chat-circle-dots-fill', 96, 'green'),
    pyq: badge('users-three-fill', 96, 'teal'),
  }),
  ...under('mShare', {
    copy: badge('link-bold', 112, 'blue'),
    wx: badge('chat-circle-dots-fill', 112, 'green'),
  }),
  ...under('mPay', { zfb: badge('wallet-fill', 64, 'blue', { corner: 16 }) }),

  ...under('mine/manageCenter', {
    eCommerce: tile('handbag-fill', 'red'),
    catering: tile('fork-knife-fill', 'orange'),
    supermarket: tile('storefront-fill', 'green'),
    serve: tile('wrench-fill', 'purple'),
    project: tile('briefcase-fill', 'blue'),
    areaCompany: tile('building-office-fill', 'teal'),
    operateProject: tile('handshake-fill', 'blue'),
    operateCommunity: tile('buildings-fill', 'teal'),
    resourceGoods: tile('megaphone-simple-fill', 'pink'),
    meet: tile('chalkboard-teacher-fill', 'purple'),
    shareGoods: tile('share-fat-fill', 'red'),
    equity: tile('map-trifold-fill', 'yellow'),
    imageText: tile('article-fill', 'orange'),
    video: tile('video-camera-fill', 'pink'),
    media: tile('images-square-fill', 'blue'),
    fans: tile('heart-fill', 'red'),
    clients: tile('users-three-fill', 'green'),
  }),
  ...under('community/manage', {
    'goods-manage': tile('package-fill', 'red'),
    'type-manage': tile('squares-four-fill', 'orange'),
    'order-manage': tile('clipboard-text-fill', 'blue'),
  }),
  ...under('operateCenter/community', {
    'store-icon': tile('storefront-fill', 'green'),
    'goods-icon': tile('package-fill', 'red'),
    'activity-icon': tile('confetti-fill', 'purple'),
  }),
  ...under('project/work', {
    icon1: tile('hand-coins-fill', 'orange'),
    icon2: tile('truck-fill', 'blue'),
    icon3: tile('arrow-u-up-left-bold', 'red'),
  }),
}
