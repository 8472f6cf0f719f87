import type { Component } from 'vue'
import type { Panel } from './panels'
import type { Query } from './query'
import { computed, nextTick, reactive, ref, shallowReactive, shallowRef } from 'vue'
import { coverBriefly, leaveLayers } from '@/platform/layers'
import { parseQuery } from './query'

export interface Route {
  /** With its leading slash: "/pages/mine/vip/currVip". */
  path: string
  load: () => Promise<{ default: Component }>
  /** One of the tab bar's screens: created at its first visit, alive until the app starts anew. */
  tab?: boolean
  background?: string
  /** How it comes in, where that isn't the usual slide from the right. */
  motion?: string
  /** The address of a screen that must come first, as long as there is one. */
  first?: () => string | undefined
}

type Hook = 'show' | 'hide' | 'backPress' | 'pageScroll' | 'tabTap'
export type Hooks = Record<Hook, Set<(value?: any) => unknown>>
export const createHooks = (): Hooks => ({ show: new Set(), hide: new Set(), backPress: new Set(), pageScroll: new Set(), tabTap: new Set() })

/** What a screen was opened for, when another one awaits its answer. */
export interface Question {
  input: any
  answer: (value?: any) => void
}

export interface Screen {
  id: number
  /** Without the leading slash, the form that going back by route compares. */
  route: string
  query: Query
  url: string
  definition: Route
  /** In front of all others. */
  shown: boolean
  /** Was in front once; until then its component isn't even created. */
  seen: boolean
  hooks: Hooks
  /** What was opened to float over it. */
  panels: Panel[]
  /** What asks something on it, and goes with the answer. */
  sheets: Map<symbol, Component>
  question?: Question
}

const routes = new Map<string, Route>()
/** The components that have come, by the paths of their screens: whoever opens one again sees frame and content at once. */
export const loadedPages = new Map<string, Component>()
let lastId = 0

/** From the bottom to the one in front. The bottom one is a tab's, unless the app was opened otherwise. */
export const stack = shallowReactive<Screen[]>([])
const tabs = shallowReactive(new Map<string, Screen>())

export const top = computed(() => stack.at(-1))
/** For what begins on the screen in front and ends later: whether that is still the one. */
export function createScreenCheck() {
  const screen = top.value
  return () => screen === top.value
}
/** Every screen that is alive, tabs out of sight included, in the order in which they lie on each other. */
export const openScreens = computed(() => [...new Set([...tabs.values(), ...stack])])
/** The name of the movement under way, and the screen that it still leaves to be seen below. */
export const motion = ref('none')
export const screenBelow = shallowRef<Screen>()

const MOTION_TIME = 300
let settled: ReturnType<typeof setTimeout> | undefined

export function defineRoutes(table: Route[]) {
  routes.clear()
  loadedPages.clear()
  table.forEach(route => routes.set(route.path, route))
}

export function findRoute(url: string) {
  return routes.get(url.split('?')[0])
}

/** So that the other tabs open at the first tap. */
export const preloadTabs = () => Promise.allSettled([...routes.values()].filter(({ tab }) => tab).map(({ load }) => load()))

function createScreen(wanted: string, question?: Question): Screen | undefined {
  // Whoever asks something of a screen has come the right way, perhaps from another workbench.
  const url = (!question && findRoute(wanted)?.first?.()) || wanted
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
    seen: false,
    hooks: createHooks(),
    panels: shallowReactive([]),
    sheets: shallowReactive(new Map()),
    question,
  })
}

export function runHooks(screen: { hooks: Hooks }, hook: Hook, value?: unknown) {
  screen.hooks[hook].forEach(run => run(value))
}

/** Every change of the stack goes through here, so that hide and show are told exactly once. */
function change(name: string, alter: () => void) {
  const before = top.value
  alter()
  const now = top.value!
  if (before === now)
    return
  leaveLayers()
  coverBriefly()
  // The keyboard goes with the screen that it was for.
  if (document.activeElement instanceof HTMLElement)
    document.activeElement.blur()
  motion.value = name
  clearTimeout(settled)
  screenBelow.value = name !== 'none' && stack.includes(before!) ? before : undefined
  settled = setTimeout(() => screenBelow.value = undefined, MOTION_TIME)

  if (before) {
    before.shown = false
    runHooks(before, 'hide')
  }
  now.shown = true
  // A screen seen for the first time tells its components itself, as each of them is mounted.
  if (now.seen)
    void nextTick(() => now.shown && runHooks(now, 'show'))
  now.seen = true
}

function close(screens: Screen[]) {
  screens.forEach(screen => screen.question?.answer())
}

const motionOf = (screen?: Screen) => screen?.definition.motion ?? 'slide-in-right'

/** A tab has one screen only: an address that leads to it, as a shared one may, brings that to the front. */
export function push(url: string, question?: Question) {
  if (findRoute(url)?.tab)
    return switchTab(url)
  const screen = createScreen(url, question)
  if (screen)
    change(motionOf(screen), () => stack.push(screen))
  else
    question?.answer()
}

export function replace(url: string) {
  const screen = createScreen(url)
  if (screen)
    change('none', () => close(stack.splice(-1, 1, screen)))
}

/** Closes everything and opens the address as the only screen. */
export function relaunch(url: string) {
  const screen = createScreen(url)
  if (!screen)
    return
  change('none', () => {
    close(stack.splice(0, stack.length, screen))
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
  change('none', () => close(stack.splice(0, stack.length, screen).filter(old => !old.definition.tab)))
}

/** More steps than there are screens lead to the bottom one. */
export function back(steps = 1) {
  const count = Math.min(Math.max(steps, 1), stack.length - 1)
  if (count > 0)
    change(count === 1 ? motionOf(top.value) : 'slide-in-right', () => close(stack.splice(-count)))
}

/** Opens what an address names, with the home tab beneath it. */
export function openAddress(url: string, home: string) {
  const route = findRoute(url)
  if (!route || route.tab)
    return relaunch(route ? url : home)
  const bottom = createScreen(home)!
  const screen = createScreen(url)!
  change('none', () => {
    close(stack.splice(0, stack.length, bottom, screen))
    tabs.clear()
    tabs.set(bottom.definition.path, bottom)
  })
}

export function resetStack() {
  clearTimeout(settled)
  stack.splice(0)
  tabs.clear()
  screenBelow.value = undefined
}
