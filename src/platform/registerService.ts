import { registerPlugin } from '@capacitor/core'

/**
 * A service of another party, which an installed app reaches through a plugin of its own. In front of the
 * sandbox server a browser plays that party; anywhere else the plugin is missing and every call rejects.
 */
export function registerService<Plugin>(name: keyof typeof import('./simulated')) {
  return registerPlugin<Plugin>(name, __SANDBOX__ ? { web: () => import('./simulated').then(parties => parties[name]) } : {})
}
