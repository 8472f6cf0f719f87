/*
 * Builds the route table, the tab bar entries and the panel table for the shell. Routes come from
 * the `.vue` files that the glob finds, so a new page needs an entry here only if it has options.
 * Each route takes its path from its file name, then a workbench redirect, then its own options.
 * Panels are listed by hand and matched to their files by `id`.
 */
import type { Component } from 'vue'
import type { PanelDefinition } from '@/shell/panels'
import type { Route } from '@/shell/stack'
import HomeTab from './pages/tabbar/local.vue'

/** The path of each file is a route: src/pages/mine/vip/currVip.vue is /pages/mine/vip/currVip. */
const files = import.meta.glob<{ default: Component }>(['./pages/**/*.vue', '!./pages/**/components/**', '!./pages/tabbar/local.vue'])

/** Screens with options of their own. */
const options: Record<string, Partial<Route>> = {
  '/pages/tabbar/local': { tab: true },
  '/pages/tabbar/higo': { tab: true },
  '/pages/tabbar/hiplay': { tab: true, background: '#f6f6f6' },
  '/pages/tabbar/mine': { tab: true },
  '/pages/commonUse/share/share': { motion: 'slide-in-bottom' },
  '/pages/community/client/activity/activityDesc': { motion: 'slide-in-bottom' },
  // Buyers choose the courier of a returned parcel here, too.
  '/pages/sellerManage/eCommerce/order/logistics': { redirect: undefined },
}

/** On the first screen of a workbench, the user chooses a company or community. The other screens need that choice. */
const WORKBENCHES = [
  { folder: '/pages/sellerManage/', firstScreen: '/pages/sellerManage/subject/list', hasChoice: () => $store.sellerManage.getSellerInfo.businessId },
  { folder: '/pages/community/manage/', firstScreen: '/pages/community/manage/index', hasChoice: () => $store.community.getCompanyInfo.id },
  { folder: '/pages/operateCenter/community/', firstScreen: '/pages/operateCenter/community/index', hasChoice: () => $store.community.getOperateCenterCommunityData.id },
]

/**
 * Gives undefined for a path outside the workbenches and for a first screen itself, which would
 * otherwise redirect to itself. For other paths it returns a function, so the store is read when a
 * screen is opened and not when this table is built.
 */
function redirectToFirstScreen(path: string) {
  const workbench = WORKBENCHES.find(({ folder, firstScreen }) => path.startsWith(folder) && path !== firstScreen)
  return workbench && (() => workbench.hasChoice() ? undefined : workbench.firstScreen)
}

export const HOME = '/pages/tabbar/local'

/** The home tab belongs to the first download. Other screens load when they are opened. */
const loaders = { ...files, './pages/tabbar/local.vue': async () => ({ default: HomeTab }) }
export const routes: Route[] = Object.entries(loaders).map(([file, load]) => {
  // Drops the leading dot and the extension: "./pages/search/index.vue" becomes
  // "/pages/search/index".
  const path = file.slice(1, -'.vue'.length)
  // The options must come last: `redirect: undefined` for the logistics screen has to override the
  // redirect of its workbench folder.
  return { path, load, redirect: redirectToFirstScreen(path), ...options[path] }
})

/**
 * Each `route` must be a path marked `tab: true` in `options`, because `switchTab` ignores other
 * screens.
 */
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

const PANELS: Omit<PanelDefinition, 'load'>[] = [
  { id: 'write_panel', dock: 'bottom', height: 'auto', mask: DIM, leave: ['slide-out-bottom', 300] },
  { id: 'updateApp_panel', isGlobal: true, dock: 'bottom', height: '100%', mask: DIM, leave: ['zoom-fade-in', 300] },
  { id: 'communitySignUpRecord_panel', dock: 'right', height: '100%', mask: DIM, leave: ['slide-out-right', 100] },
  { id: 'hiplay_comment_panel', dock: 'bottom', height: '100%', mask: CLEAR, leave: ['slide-out-bottom', 300] },
  { id: 'single_video_comment_panel', dock: 'bottom', height: '100%', mask: CLEAR, leave: ['slide-out-bottom', 300] },
]
/**
 * The `id` must equal the file name in `panels`, or `load` is undefined and the panel can't be
 * shown.
 */
export const panels = PANELS.map(panel => ({ ...panel, load: panelFiles[`./panels/${panel.id}.vue`] }))
