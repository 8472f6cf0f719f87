import type { PluginListenerHandle } from '@capacitor/core'

/** Ends a device's reports, also when asked to before they have begun. Where there is no such device, nothing reports. */
export function createUnsubscribe(handle: Promise<PluginListenerHandle>) {
  handle.catch(() => {})
  return () => void handle.then(({ remove }) => remove(), () => {})
}
