import type { Component } from 'vue'
import { routes } from '@/routes'
import { visit } from './app'

const HOST = '/pages/host'

/** The whole app with a component of the test's own as its screen, for parts that are tried without one. */
export function visitHost(component: Component, options?: Parameters<typeof visit>[1]) {
  const load = async () => ({ default: component })
  const host = routes.find(({ path }) => path === HOST)
  if (host)
    host.load = load
  else
    routes.push({ path: HOST, load })
  return visit(HOST, options)
}
