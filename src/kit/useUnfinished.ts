import { onScopeDispose } from 'vue'
import { UNFINISHED } from '@/app/unsaved'
import { say } from '@/platform/feedback'
import { onActive } from '@/platform/lifecycle'
import { storage } from '@/platform/storage'

/**
 * What somebody was in the middle of when the phone ended the app in the background. It is kept as it stands whenever
 * the app goes there, and is found when the screen is opened again; whoever leaves the screen themselves ends it.
 */
export function useUnfinished<Work>(about: string, work: () => Work | undefined) {
  const key = UNFINISHED + about
  const found = storage.get<Work>(key)
  if (found)
    onLoad(() => say('已恢复上次未完成的内容'))
  onScopeDispose(onActive((isActive) => {
    if (!isActive)
      storage.set(key, work())
  }))
  onUnload(() => storage.remove(key))
  return found
}
