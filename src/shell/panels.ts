import type { Component } from 'vue'
import type { Hooks, Screen } from './stack'
import { markRaw, nextTick, reactive, shallowReactive } from 'vue'
import { toast } from '@/platform/feedback'
import { coverBriefly } from '@/platform/layers'
import { createHooks, openScreens, runHooks, top } from './stack'

/** A screen of its own that floats over the one on which it was opened. It goes with that one, and keeps its state between showings. */
export interface PanelDefinition {
  id: string
  load: () => Promise<{ default: Component }>
  /** It floats over the whole app, whichever screen is in front. */
  overAll?: boolean
  dock: 'bottom' | 'right'
  /** CSS height; all are as wide as the screen. */
  height: string
  mask: string
  /** How it leaves on a back press. */
  leave: [animation: string, duration: number]
}

/** For its content it is the screen. */
export interface Panel extends PanelDefinition, Pick<Screen, 'query' | 'shown'> {
  content: Component
  animation: string
  duration: number
  hooks: Hooks
  close: () => void
}

const definitions = new Map<string, PanelDefinition>()
export const panelsOverAll = shallowReactive<Panel[]>([])

export function definePanels(table: PanelDefinition[]) {
  panelsOverAll.splice(0)
  definitions.clear()
  table.forEach(panel => definitions.set(panel.id, panel))
}

/** Their code, so that the first tap doesn't wait for it. */
export const preloadPanels = () => Promise.allSettled([...definitions.values()].map(({ load }) => load()))

export const topPanel = () => panelsOverAll.findLast(panel => panel.shown) ?? top.value?.panels.findLast(panel => panel.shown)

/** The promise settles when the panel hears events: send its parameters then. */
export async function showPanel(id: string, animation: string, duration = 300) {
  const definition = definitions.get(id)
  if (!definition)
    return
  const panels = definition.overAll ? panelsOverAll : top.value!.panels
  const { default: content } = await definition.load().catch((reason) => {
    toast('页面加载失败，请检查网络')
    throw reason
  })
  const known = panels.find(panel => panel.id === id)
  if (known) {
    Object.assign(known, { shown: true, animation, duration })
    runHooks(known, 'show')
  }
  else {
    const close = () => hidePanel(id, ...definition.leave)
    panels.push(reactive({ ...definition, content: markRaw(content), query: {}, shown: true, animation, duration, hooks: createHooks(), close }))
  }
  coverBriefly()
  await nextTick()
}

export function hidePanel(id: string, animation: string, duration = 300) {
  for (const panel of [...panelsOverAll, ...openScreens.value.flatMap(screen => screen.panels)]) {
    if (panel.id !== id || !panel.shown)
      continue
    Object.assign(panel, { shown: false, animation, duration })
    coverBriefly()
    runHooks(panel, 'hide')
  }
}

/** The next showing makes it anew. */
export function destroyPanel(panel: Panel) {
  for (const panels of [panelsOverAll, ...openScreens.value.map(screen => screen.panels)]) {
    if (panels.includes(panel))
      panels.splice(panels.indexOf(panel), 1)
  }
}
