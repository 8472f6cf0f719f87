import type { Component } from 'vue'
import type { PanelDefinition } from '@/shell/panels'
import type { Route } from '@/shell/stack'
import HomeTab from './pages/tabbar/local.vue'

/** Every screen, by area. A route is the path of its file: /pages/mine/vip/currVip is src/pages/mine/vip/currVip.vue. */
const AREAS = {
  'tabbar': 'local higo hiplay mine',
  'login': 'login codeLogin bindMobile',
  'commonUse': 'share/share webView/webView previewVideo/previewVideo imgPage/imgPage logistics/logistics',
  'search': 'index',
  'signIn': 'index',
  'rechargeAmount': 'index',
  'switchLocation': 'address city',
  'aiChat': 'text/chat',
  'cloudWarehouse': 'buyGoods specialty',
  'movie': 'index choose confirm-order hotMovie movieList',
  'supermarket': 'store/store goods/detail goods/order',
  'welfare': 'selectGoods/goods/detail selectGoods/goods/order welfareGoods/goods/detail welfareGoods/goods/order',
  'areaSpecialty': 'store/store goods/detail goods/order',
  'buyGoods': 'store/store typeGoods/list goods/detail goods/order',
  'serve': 'callout/index callout/wait publish/detail robOrderHall/index goods/detail goods/order newGoods/newOrder newGoods/serveSellerList newGoods/serveSellerServeList',
  'creationImgText': 'index goods goodsDetail submit detail',
  'creationVideo': 'index goods goodsDetail submit videoImg detail',
  'resourceGoods': 'detail order',
  'mine/set': 'index userInfo/index userInfo/likeTag userInfo/templateBg realName/index address/list address/edit editMobile/index about/index opinion/index otherSet/index',
  'mine/manageCenter': 'index',
  'mine/manager': 'index channelManage/index loginRestrict/index insteadPay/index businessApproval/index withdrawApproval/index sysApproval/index sysPay/index xcxTokerManage/index xcxTokerManage/edit',
  'mine/vip': 'currVip vipList order historyRecord',
  'mine/home': 'index num',
  'mine/issue': 'index',
  'mine/follow': 'index',
  'mine/forward': 'index',
  'mine/fans': 'index',
  'mine/connection': 'index',
  'mine/merchant': 'welfare realAuth',
  'mine/cart': 'index order bldorder',
  'mine/wealth': 'balance/index balance/withdraw other/index group/index',
  'mine/order': 'movie/detail shop/detail shop/Refund/lists shop/refund bldshop/detail bldshop/refund bldshop/Refund/lists items/list items/refund items/Refund/lists hujiao/yyfwlists hujiao/xqfwlists community/index',
  'operateCenter/project': 'index mineBU/more mineBU/edit mineBU/cityArea mineBU/signature mineBU/member projectDetail/index profit/index profit/dividend profit/performance',
  'operateCenter/resourceGoods': 'index detail',
  'operateCenter/community': 'index store/index store/time earn/index goods/list goods/goodsPool goods/addGoods activity/index activity/activity/content activity/activity/submit activity/waitDone/index activity/regionalNotice/edit',
  'sellerManage/subject': 'list detail set account/index account/withdraw account/account',
  'sellerManage/eCommerce': 'store/index type/index address/index earn/index delivery/index delivery/edit delivery/city goods/list goods/stockNumber/index goods/editGoods/index goods/editGoods/custom/index goods/editGoods/custom/sysType goods/editGoods/custom/storeType goods/editGoods/custom/goodsSign goods/editGoods/custom/specName order/index order/logistics order/orderList order/tklists order/deliver',
  'sellerManage/serve': 'earn/index store/index robOrderHall/index goods/list goods/editGoods/index goods/editGoods/serveSign goods/editGoods/community order/index',
  'sellerManage/supermarket': 'store/index type/index earn/index delivery/index delivery/time verification/index verification/success goods/list goods/stockNumber/index goods/editGoods/index goods/editGoods/sysType goods/editGoods/storeType goods/editGoods/goodsSign orderlist/list orderlist/details orderlist/tklists',
  'project/manage': 'index/index mineInfo/index delivery/index delivery/time delivery/edit delivery/city delivery/choose staff/index account/index account/account account/withdraw verification/index verification/lists verification/success supplement/index earn/index goods/list goods/editGoods/index goods/editGoods/goodsSign goods/editGoods/specName order/lists order/dslist order/tklists afterSale/index afterSale/detail',
  'project/client': 'goods/detail goods/order',
  'community/manage': 'index type/index goods/list goods/stockNumber/index goods/editGoods/index goods/editGoods/storeType order/list sequence/list sequence/editGoods/index sequence/editGoods/goodsPool',
  'community/client': 'opinion/index apply/index supermarket/store/index supermarket/store/order supermarket/goods/detail sequence/list sequence/order sequence/detail activity/list activity/detail activity/activityDesc activity/order activity/contactWayOrder activity/signUpDetail waitDone/list regionalNotice/index',
}

const files = import.meta.glob<{ default: Component }>(['./pages/**/*.vue', '!./pages/**/components/**', '!./pages/tabbar/local.vue'])

const options: Record<string, Partial<Route>> = {
  // Comes with the app itself: nobody waits for it.
  '/pages/tabbar/local': { tab: true, load: async () => ({ default: HomeTab }) },
  '/pages/tabbar/higo': { tab: true },
  '/pages/tabbar/hiplay': { tab: true, background: '#f6f6f6' },
  '/pages/tabbar/mine': { tab: true },
  '/pages/commonUse/share/share': { motion: 'slide-in-bottom' },
  '/pages/community/client/activity/activityDesc': { motion: 'slide-in-bottom' },
  // Others than merchants choose their couriers here, too.
  '/pages/sellerManage/eCommerce/order/logistics': { first: undefined },
}

/** What is done in a workbench is done for whom its first screen has found or let choose. */
const WORKBENCHES = [
  { area: '/pages/sellerManage/', first: '/pages/sellerManage/subject/list', isOpen: () => $store.sellerManage.getSellerInfo.businessId },
  { area: '/pages/community/manage/', first: '/pages/community/manage/index', isOpen: () => $store.community.getCompanyInfo.id },
  { area: '/pages/operateCenter/community/', first: '/pages/operateCenter/community/index', isOpen: () => $store.community.getOperateCenterCommunityData.id },
]

function firstOf(path: string) {
  const bench = WORKBENCHES.find(({ area, first }) => path.startsWith(area) && path !== first)
  return bench && (() => bench.isOpen() ? undefined : bench.first)
}

export const routes: Route[] = Object.entries(AREAS).flatMap(([area, names]) => names.split(' ').map((name) => {
  const path = `/pages/${area}/${name}`
  return { path, load: files[`.${path}.vue`], first: firstOf(path), ...options[path] }
}))

export const HOME = '/pages/tabbar/local'

export const tabs = [
  { text: '首页', route: HOME, name: 'local' },
  { text: '嗨购', route: '/pages/tabbar/higo', name: 'higo' },
  { text: '嗨玩', route: '/pages/tabbar/hiplay', name: 'hiplay' },
  { text: '我的', route: '/pages/tabbar/mine', name: 'mine' },
].map(({ text, route, name }) => ({
  text,
  route,
  icon: `/static/tabbar/icon/${name}.png`,
  selectedIcon: `/static/tabbar/icon/${name}-active.png`,
}))

const DIM = 'rgba(51, 51, 51, 0.3)'
const CLEAR = 'rgba(0, 0, 0, 0)'
const panelFiles = import.meta.glob<{ default: Component }>('./panels/*.vue')

/** What floats over a screen. */
const PANELS: Omit<PanelDefinition, 'load'>[] = [
  { id: 'write_panel', dock: 'bottom', height: 'auto', mask: DIM, leave: ['slide-out-bottom', 300] },
  { id: 'updateApp_panel', overAll: true, dock: 'bottom', height: '100%', mask: DIM, leave: ['zoom-fade-in', 300] },
  { id: 'communitySignUpRecord_panel', dock: 'right', height: '100%', mask: DIM, leave: ['slide-out-right', 100] },
  { id: 'hiplay_comment_panel', dock: 'bottom', height: '100%', mask: CLEAR, leave: ['slide-out-bottom', 300] },
  { id: 'single_video_comment_panel', dock: 'bottom', height: '100%', mask: CLEAR, leave: ['slide-out-bottom', 300] },
]
export const panels = PANELS.map(panel => ({ ...panel, load: panelFiles[`./panels/${panel.id}.vue`] }))
