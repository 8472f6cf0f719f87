import type { Component } from 'vue'
import type { Panel } from './panels'
import type { Query } from './query'
import { computed, nextTick, reactive, ref, shallowReactive, shallowRef } from 'vue'
import { closeScreenLayers } from '@/platform/layers'
import { parseQuery } from './query'

export interface Route {
  /** With its leading slash: "/pages/mine/vip/currVip". */
  path: string
  load: () => Promise<{ default: Component }>
  /** A screen of the tab bar. It stays mounted when the user opens another tab. */
  tab?: boolean
  background?: string
  /** The name of the opening transition, by default a slide from the right. */
  motion?: string
  /** Returns the address of the screen to open instead, if any. */
  redirect?: () => string | undefined
}

type Hook = 'show' | 'hide' | 'backPress' | 'pageScroll' | 'tabTap'
export type Hooks = Record<Hook, Set<(value?: any) => unknown>>
export const createHooks = (): Hooks => ({ show: new Set(), hide: new Set(), backPress: new Set(), pageScroll: new Set(), tabTap: new Set() })

/** Connects a screen that was opened by `$askPage` to its caller. */
export interface Question {
  input: any
  answer: (value?: any) => void
}

export interface Screen {
  id: number
  /** Without a leading slash, as `$backPage` expects it. */
  route: string
  query: Query
  url: string
  definition: Route
  /** The screen is in front. */
  shown: boolean
  /** The screen has been in front at least once. Its component is created then. */
  wasShown: boolean
  hooks: Hooks
  panels: Panel[]
  /** Sheets that ask the user something. An answer removes the sheet. */
  sheets: Map<symbol, Component>
  question?: Question
}

const routes = new Map<string, Route>()
/** A cache of the loaded screen components, by path. A screen that opens again is complete at once. */
export const loadedPages = new Map<string, Component>()
let lastId = 0

/** The open screens, from the bottom to the top. Other tabs are in `tabs`. */
export const stack = shallowReactive<Screen[]>([])
const tabs = shallowReactive(new Map<string, Screen>())

export const top = computed(() => stack.at(-1))
/** Returns a function that tells whether the screen of this moment is still in front. Call it after an `await`. */
export function createScreenCheck() {
  const screen = top.value
  return () => screen === top.value
}
/** All screens that exist, including hidden tabs, from the bottom to the top. */
export const openScreens = computed(() => [...new Set([...tabs.values(), ...stack])])
/** The name of the current screen transition. */
export const motion = ref('none')
/** The screen that is still visible below the top one during a transition. */
export const screenBelow = shallowRef<Screen>()

/** In milliseconds. */
const MOTION_TIME = 300
let motionTimer: ReturnType<typeof setTimeout> | undefined

export function defineRoutes(table: Route[]) {
  routes.clear()
  loadedPages.clear()
  table.forEach(route => routes.set(route.path, route))
}

export function findRoute(url: string) {
  return routes.get(url.split('?')[0])
}

export const preloadTabs = () => Promise.allSettled([...routes.values()].filter(({ tab }) => tab).map(({ load }) => load()))

function createScreen(requestedUrl: string, question?: Question): Screen | undefined {
  // `$askPage` may open a screen of another workbench, so it is never redirected.
  const url = (!question && findRoute(requestedUrl)?.redirect?.()) || requestedUrl
  const definition = findRoute(url)
  if (!definition) {
    console.warn(`No screen has the address ${url}`)
    return
  }
  const [path, ...search] = url.split('?')
  return reactive({
    id: ++lastId,
    route: path.slice(1),
    query: parseQuery(search.join('?')),
    url,
    definition,
    shown: false,
    wasShown: false,
    hooks: createHooks(),
    panels: shallowReactive([]),
    sheets: shallowReactive(new Map()),
    question,
  })
}

export function runHooks(screen: { hooks: Hooks }, hook: Hook, value?: unknown) {
  screen.hooks[hook].forEach(run => run(value))
}

/** Changes the stack and runs the hide and show hooks. */
function changeStack(motionName: string, change: () => void) {
  const oldTop = top.value
  change()
  const newTop = top.value!
  if (oldTop === newTop)
    return
  closeScreenLayers()
  // Closes the keyboard.
  if (document.activeElement instanceof HTMLElement)
    document.activeElement.blur()
  motion.value = motionName
  clearTimeout(motionTimer)
  screenBelow.value = motionName !== 'none' && stack.includes(oldTop!) ? oldTop : undefined
  motionTimer = setTimeout(() => screenBelow.value = undefined, MOTION_TIME)

  if (oldTop) {
    oldTop.shown = false
    runHooks(oldTop, 'hide')
  }
  newTop.shown = true
  // The first time, `onShow` runs when each component is mounted.
  if (newTop.wasShown)
    void nextTick(() => newTop.shown && runHooks(newTop, 'show'))
  newTop.wasShown = true
}

/** Answers the callers of closed screens with undefined. */
function settleQuestions(screens: Screen[]) {
  screens.forEach(screen => screen.question?.answer())
}

const motionOf = (screen?: Screen) => screen?.definition.motion ?? 'slide-in-right'

/** Opens a screen over the current one. The address of a tab switches to that tab. */
export function push(url: string, question?: Question) {
  if (findRoute(url)?.tab)
    return switchTab(url)
  const screen = createScreen(url, question)
  if (screen)
    changeStack(motionOf(screen), () => stack.push(screen))
  else
    question?.answer()
}

export function replace(url: string) {
  const screen = createScreen(url)
  if (screen)
    changeStack('none', () => settleQuestions(stack.splice(-1, 1, screen)))
}

/** Closes all screens, including the tabs, and opens a new one. */
export function relaunch(url: string) {
  const screen = createScreen(url)
  if (!screen)
    return
  changeStack('none', () => {
    settleQuestions(stack.splice(0, stack.length, screen))
    tabs.clear()
    if (screen.definition.tab)
      tabs.set(screen.definition.path, screen)
  })
}

export function switchTab(url: string) {
  const definition = findRoute(url)
  if (!definition?.tab)
    return
  const screen = tabs.get(definition.path) ?? createScreen(definition.path)!
  tabs.set(definition.path, screen)
  changeStack('none', () => settleQuestions(stack.splice(0, stack.length, screen).filter(old => !old.definition.tab)))
}

/** Closes up to `steps` screens. The bottom screen stays open. */
export function back(steps = 1) {
  const count = Math.min(Math.max(steps, 1), stack.length - 1)
  if (count > 0)
    changeStack(count === 1 ? motionOf(top.value) : 'slide-in-right', () => settleQuestions(stack.splice(-count)))
}

/** Closes all screens and opens a new one over the home tab. */
export function openAddress(url: string, home: string) {
  const route = findRoute(url)
  if (!route || route.tab)
    return relaunch(route ? url : home)
  const bottom = createScreen(home)!
  const screen = createScreen(url)!
  changeStack('none', () => {
    settleQuestions(stack.splice(0, stack.length, bottom, screen))
    tabs.clear()
    tabs.set(bottom.definition.path, bottom)
  })
}

export function resetStack() {
  clearTimeout(motionTimer)
  stack.splice(0)
  tabs.clear()
  screenBelow.value = undefined
}
