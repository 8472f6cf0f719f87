import { storage } from '@/platform/storage'

/**
 * Passes a value to another screen through the phone's storage, so that it survives a reload.
 *
 *     export const orderedGoods = handover<Goods>('orderedGoods')
 *     orderedGoods.give(goods) // in the first screen, before it opens the other one
 *     const goods = orderedGoods.take() // in the other screen
 */
export function handover<Value>(key: string) {
  return {
    give: (value: Value) => void storage.set(key, value),
    get: () => storage.get<Value>(key),
    remove: () => storage.remove(key),
    /** Returns the value, and removes it when the receiving screen closes. */
    take() {
      onUnload(() => storage.remove(key))
      return storage.get<Value>(key)
    },
  }
}
