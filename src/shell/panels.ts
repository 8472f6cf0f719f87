import type { Component } from 'vue'
import type { Hooks, Screen } from './stack'
import { markRaw, nextTick, reactive, shallowReactive } from 'vue'
import { toast } from '@/platform/feedback'
import { createHooks, openScreens, runHooks, top } from './stack'

/** A panel covers the screen that opened it and closes with that screen. A hidden panel keeps its state. */
export interface PanelDefinition {
  id: string
  load: () => Promise<{ default: Component }>
  /** The panel belongs to the app, not to one screen. */
  isGlobal?: boolean
  dock: 'bottom' | 'right'
  /** A CSS height. */
  height: string
  mask: string
  /** The transition after a back press. */
  leave: [animation: string, duration: number]
}

/** Components in a panel use it like a screen, for example with `onShow` and `useQuery`. */
export interface Panel extends PanelDefinition, Pick<Screen, 'query' | 'shown'> {
  content: Component
  animation: string
  duration: number
  hooks: Hooks
  close: () => void
}

const definitions = new Map<string, PanelDefinition>()
export const globalPanels = shallowReactive<Panel[]>([])

export function definePanels(table: PanelDefinition[]) {
  globalPanels.splice(0)
  definitions.clear()
  table.forEach(panel => definitions.set(panel.id, panel))
}

export const preloadPanels = () => Promise.allSettled([...definitions.values()].map(({ load }) => load()))

export const topPanel = () => globalPanels.findLast(panel => panel.shown) ?? top.value?.panels.findLast(panel => panel.shown)

/** After the promise resolves, the panel receives events: send its parameters then. */
export async function showPanel(id: string, animation: string, duration = 300) {
  const definition = definitions.get(id)
  if (!definition)
    return
  const panels = definition.isGlobal ? globalPanels : top.value!.panels
  const { default: content } = await definition.load().catch((reason) => {
    toast('页面加载失败，请检查网络')
    throw reason
  })
  const existing = panels.find(panel => panel.id === id)
  if (existing) {
    Object.assign(existing, { shown: true, animation, duration })
    runHooks(existing, 'show')
  }
  else {
    const close = () => hidePanel(id, ...definition.leave)
    panels.push(reactive({ ...definition, content: markRaw(content), query: {}, shown: true, animation, duration, hooks: createHooks(), close }))
  }
  await nextTick()
}

export function hidePanel(id: string, animation: string, duration = 300) {
  for (const panel of [...globalPanels, ...openScreens.value.flatMap(screen => screen.panels)]) {
    if (panel.id !== id || !panel.shown)
      continue
    Object.assign(panel, { shown: false, animation, duration })
    runHooks(panel, 'hide')
  }
}

/** Removes a panel and its state. `showPanel` creates a new one. */
export function destroyPanel(panel: Panel) {
  for (const panels of [globalPanels, ...openScreens.value.map(screen => screen.panels)]) {
    if (panels.includes(panel))
      panels.splice(panels.indexOf(panel), 1)
  }
}
