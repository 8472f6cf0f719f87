import type { Component } from 'vue'
import { routes } from '@/routes'
import { visit } from './app'

const HOST = '/pages/host'

/** The started app with a component of the test's own as its screen, for parts that are tried without one. */
export async function visitHost(component: Component, options?: Parameters<typeof visit>[1]) {
  let started = () => {}
  const load = () => new Promise<{ default: Component }>(resolve => started = () => resolve({ default: component }))
  const host = routes.find(({ path }) => path === HOST)
  if (host)
    host.load = load
  else
    routes.push({ path: HOST, load })
  const world = await visit(HOST, options)
  started()
  return world
}
