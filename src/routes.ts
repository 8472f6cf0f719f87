import type { Component } from 'vue'
import type { PanelDefinition } from '@/shell/panels'
import type { Route } from '@/shell/stack'
import HomeTab from './pages/tabbar/local.vue'

/** The path of each file is a route: src/pages/mine/vip/currVip.vue is /pages/mine/vip/currVip. */
const files = import.meta.glob<{ default: Component }>(['./pages/**/*.vue', '!./pages/**/components/**', '!./pages/tabbar/local.vue'])

/** What differs from other screens. */
const options: Record<string, Partial<Route>> = {
  '/pages/tabbar/local': { tab: true },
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

export const HOME = '/pages/tabbar/local'

/** The home tab is part of the first download. */
const loaders = { ...files, './pages/tabbar/local.vue': async () => ({ default: HomeTab }) }
export const routes: Route[] = Object.entries(loaders).map(([file, load]) => {
  const path = file.slice(1, -'.vue'.length)
  return { path, load, first: firstOf(path), ...options[path] }
})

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
