import { registerPlugin } from '@capacitor/core'

/**
 * Registers the phone plugin of an external service, such as payment. With the sandbox server, a browser uses the
 * simulated service. In other browsers, every call rejects.
 */
export function registerService<Plugin>(name: keyof typeof import('./simulated')) {
  return registerPlugin<Plugin>(name, __SANDBOX__ ? { web: () => import('./simulated').then(services => services[name]) } : {})
}
