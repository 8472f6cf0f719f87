import type { Component } from 'vue'
import { routes } from '@/routes'
import { visit } from './app'

const HOST = '/pages/host'

/** Opens the whole app with this component as its screen. Use it to test a component without a real screen. */
export function visitHost(component: Component, options?: Parameters<typeof visit>[1]) {
  const load = async () => ({ default: component })
  const host = routes.find(({ path }) => path === HOST)
  if (host)
    host.load = load
  else
    routes.push({ path: HOST, load })
  return visit(HOST, options)
}
