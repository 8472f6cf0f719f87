import { onScopeDispose } from 'vue'
import { onActive } from '@/platform/lifecycle'
import { storage } from '@/platform/storage'

/**
 * What somebody was in the middle of when the phone ended the app in the background. It is kept as it stands whenever
 * the app goes there, and is found when the screen is opened again; whoever leaves the screen themselves ends it.
 */
export function useUnfinished<Work>(key: string, work: () => Work | undefined) {
  const found = storage.get<Work>(key)
  onScopeDispose(onActive(isActive => isActive || storage.set(key, work())))
  onUnload(() => storage.remove(key))
  return found
}
