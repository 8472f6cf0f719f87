import type { Query } from '@/shell/query'
import { onScopeDispose } from 'vue'
import { UNANSWERED } from '@/app/api/http'
import { isEqual } from '@/app/isEqual'
import { useSubmit } from '@/kit/saving/useSubmit'
import { toastBriefly } from '@/platform/feedback'
import { onActiveChange } from '@/platform/lifecycle'
import { storage } from '@/platform/storage'
import { UNFINISHED_KEY } from '@/store/user'
import { mergeChanges } from './mergeChanges'
import { useEditedRecord } from './useEditedRecord'
import { useLeaveGuard } from './useLeaveGuard'

type Merge<Draft, Result = Draft> = (mine: Draft, was: Draft, is: Draft) => Result

/** The user's unsaved work on the device, by subject. Without a subject nothing is stored. */
function storedWork<Work>(about?: string) {
  const key = about && `${$userInfo().id}/${about}`
  const all = () => storage.get<Record<string, Work>>(UNFINISHED_KEY)
  return {
    get: () => key ? all()?.[key] : undefined,
    set: (work?: Work) => key && storage.set(UNFINISHED_KEY, { ...all(), [key]: work }),
  }
}

/** True unless the user starts anew. Closing the dialog loses nothing. */
function askToContinue() {
  return $toolTipBox({ content: '上次编辑的内容可能还没有保存，是否继续编辑？', cancelVal: '重新开始', confirmVal: '继续编辑' })
    .then(() => true, ({ types }) => types !== 'cancel')
}

/**
 * The form of a screen that creates or changes a record. It is saved once, and the user is asked before unsaved work is lost.
 * Before a change is sent, `mergeServerChanges` merges what others have saved meanwhile.
 *
 * With `keptAs`, the draft is stored on the device while the app is in the background, and when the user leaves after a lost
 * answer, for example to check whether the record was saved. The next time the screen opens, the user can continue with it.
 *
 *     const draft = useDraft(async ({ id }) => draftOf(id && await $API.video.videoDetail.http({ id })))
 *     const { record: form, isLocked, submit } = draft
 */
export function useDraft<Draft extends object>(load: (query: Query) => Promise<Draft | null>, keptAs?: string, merge: Merge<Draft> = mergeChanges) {
  const { loader, form, isChanged, savedForm, mergeServerChanges } = useEditedRecord(load, { restore })
  const stored = storedWork<{ mine: Draft, was: Draft, isUnanswered?: boolean }>(keptAs)
  let isUnanswered = false

  async function restore(draft: Draft) {
    const work = stored.get()
    try {
      const restored = work && { ...draft, ...merge(work.mine, work.was, draft) }
      if (!restored || isEqual(restored, draft) || !await askToContinue())
        return draft
      isUnanswered = !!work?.isUnanswered
      return restored
    }
    catch {
      // An older version of the app has stored other fields.
      return draft
    }
  }

  /** A stored draft stays until the form has loaded. */
  function store(isKept: boolean) {
    if (form.value)
      stored.set(isKept && isChanged.value ? { mine: form.value, was: savedForm(), isUnanswered } : undefined)
  }
  onScopeDispose(onActiveChange(isActive => isActive || store(true)))
  onUnload(() => {
    store(isUnanswered)
    if (keptAs && isUnanswered)
      toastBriefly('已为您保留编辑的内容')
  })

  /** For a save that another screen sends. */
  async function trackSave<Answer>(answer: Promise<Answer>) {
    try {
      const found = await answer
      isUnanswered = false
      return found
    }
    catch (reason) {
      isUnanswered ||= reason === UNANSWERED
      throw reason
    }
  }

  const { isLocked, submit } = useSubmit()
  useLeaveGuard(() => isChanged.value && !(keptAs && isUnanswered), isLocked)
  return {
    ...loader,
    /** `confirm` may refuse to overwrite what others have saved. */
    mergeServerChanges: (confirm?: Merge<Draft, Promise<unknown>>) => mergeServerChanges(async (mine, was, is) => {
      await confirm?.(mine, was, is)
      return merge(mine, was, is)
    }),
    isLocked,
    submit: (send: () => Promise<unknown>, ...rest: [told?: string | (() => Promise<unknown>), num?: number]) => submit(() => trackSave(send()), ...rest),
    trackSave,
  }
}
