import type { PluginListenerHandle } from '@capacitor/core'

/** Returns a function that removes a plugin's listener. It also works before `handle` has resolved. */
export function createUnsubscribe(handle: Promise<PluginListenerHandle>) {
  handle.catch(() => {})
  return () => void handle.then(({ remove }) => remove(), () => {})
}
