import { onScopeDispose } from 'vue'
import { say } from '@/platform/feedback'
import { onActive } from '@/platform/lifecycle'
import { storage } from '@/platform/storage'
import { UNFINISHED } from '@/store/user'

/**
 * What somebody was in the middle of when the phone ended the app in the background. It is kept as it stands whenever
 * the app goes there, and is found when the screen is opened again; whoever leaves the screen themselves ends it.
 */
export function useUnfinished<Work>(about: string, work: () => Work | undefined) {
  const mine = `${$userInfo().id}/${about}`
  const all = () => storage.get<Record<string, Work>>(UNFINISHED)
  const keep = (left?: Work) => storage.set(UNFINISHED, { ...all(), [mine]: left })
  const found = all()?.[mine]
  if (found)
    onLoad(() => say('已恢复上次未完成的内容'))
  onScopeDispose(onActive((isActive) => {
    if (!isActive)
      keep(work())
  }))
  onUnload(() => keep())
  return found
}
