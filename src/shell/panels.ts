import type { Component } from 'vue'
import type { Screen } from './stack'
import { reactive, shallowReactive } from 'vue'
import { alive } from './stack'

/** A screen of its own that floats over its host: made with the host, hidden until shown, its state kept in between. */
export interface PanelDefinition {
  id: string
  host: string
  load: () => Promise<{ default: Component }>
  dock: 'bottom' | 'right'
  /** CSS height; all are as wide as the screen. */
  height: string
  mask: string
  /** How it leaves on a back press. */
  leave: [animation: string, duration: number]
}

export interface Panel extends PanelDefinition {
  shown: boolean
  animation: string
  duration: number
  hooks: Screen['hooks']
  close: () => void
  /** Settles once the panel's component listens. */
  ready: Promise<void>
  isReady: () => void
}

const panels = shallowReactive<Panel[]>([])

export function definePanels(table: PanelDefinition[]) {
  panels.splice(0, panels.length, ...table.map((definition) => {
    let isReady = () => {}
    const ready = new Promise<void>(resolve => isReady = resolve)
    const hooks = { show: new Set(), hide: new Set(), backPress: new Set(), reachBottom: new Set(), pageScroll: new Set(), tabTap: new Set() }
    return reactive({ ...definition, shown: false, animation: '', duration: 300, hooks, ready, isReady, close: () => hidePanel(definition.id, ...definition.leave) }) as Panel
  }))
}

/** The panels whose host is alive. */
export const livePanels = () => panels.filter(panel => alive.value.some(screen => screen.definition.path === panel.host))
export const topPanel = () => livePanels().findLast(panel => panel.shown)

/** The promise settles when the panel hears events: send its parameters then. */
export async function showPanel(id: string, animation: string, duration = 300) {
  const panel = panels.find(panel => panel.id === id)
  if (!panel)
    return
  Object.assign(panel, { shown: true, animation, duration })
  await panel.ready
}

export function hidePanel(id: string, animation: string, duration = 300) {
  const panel = panels.find(panel => panel.id === id)
  if (panel)
    Object.assign(panel, { shown: false, animation, duration })
}
