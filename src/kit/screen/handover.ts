import { storage } from '@/platform/storage'

/** A value that one screen leaves for another in the device's storage, where it also outlives a reload. */
export function handover<Value>(key: string) {
  return {
    give: (value: Value) => void storage.set(key, value),
    get: () => storage.get<Value>(key),
    remove: () => storage.remove(key),
    /** For the receiving screen: the value, removed when the screen is left. */
    take() {
      onUnload(() => storage.remove(key))
      return storage.get<Value>(key)
    },
  }
}
