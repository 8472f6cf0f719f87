import type { Merge } from './mergeChanges'
import type { Query } from '@/shell/query'
import { onScopeDispose } from 'vue'
import { UNANSWERED } from '@/app/api/http'
import { isEqual } from '@/app/isEqual'
import { useSubmit } from '@/kit/saving/useSubmit'
import { toastBriefly } from '@/platform/feedback'
import { onActiveChange } from '@/platform/lifecycle'
import { storage } from '@/platform/storage'
import { DRAFTS_KEY } from '@/store/user'
import { mergeChanges, mergeWithBases } from './mergeChanges'
import { useEditedRecord } from './useEditedRecord'
import { useLeaveGuard } from './useLeaveGuard'

/** Keep these names: phones contain drafts that use them. */
interface StoredDraft<Draft> {
  /** What the user has edited. */
  mine: Draft
  /** The record before the user's changes. */
  was: Draft
  /** The form of a save that may have got no reply. */
  sent?: Draft
  /** The reply to the last save was lost. */
  isUnanswered?: boolean
}

/** Access to the user's draft on the phone. Without a key, nothing is stored. */
function draftStorage<Draft>(draftKey?: string) {
  const key = draftKey && `${$userInfo().id}/${draftKey}`
  const all = () => storage.get<Record<string, StoredDraft<Draft>>>(DRAFTS_KEY)
  return {
    get: () => key ? all()?.[key] : undefined,
    set: (draft?: StoredDraft<Draft>) => key && storage.set(DRAFTS_KEY, { ...all(), [key]: draft }),
  }
}

/** False if the user starts again. Closing the dialog counts as continuing, so that no work is lost. */
function askToContinue() {
  return $toolTipBox({ content: '上次编辑的内容可能还没有保存，是否继续编辑？', cancelVal: '重新开始', confirmVal: '继续编辑' })
    .then(() => true, ({ types }) => types !== 'cancel')
}

/**
 * The form of a screen that creates or changes a record, and closes after saving. The user is asked before unsaved changes
 * are lost. Before you save a change, call `mergeServerChanges` to keep what others have saved meanwhile.
 *
 *     const draft = useDraft(async ({ id }) => toForm(await $API.….http({ id })), 'notice')
 *     const { record: form, isLocked, submit } = draft
 *     const save = () => submit(() => $API.….http(form.value), '保存成功')
 *
 * With `draftKey` ('notice'), the draft is stored on the phone while the app is in the background, and when the user leaves
 * after a lost reply, for example to check whether the record was saved. When the screen opens again, the user can continue.
 */
export function useDraft<Draft extends object>(load: (query: Query) => Promise<Draft | null>, draftKey?: string, merge: Merge<Draft> = mergeChanges) {
  const { loader, form, isChanged, bases, mergeServerChanges, trackRefusal } = useEditedRecord(load, { restore })
  const stored = draftStorage<Draft>(draftKey)
  let isUnanswered = false

  async function restore(draft: Draft) {
    const earlier = stored.get()
    try {
      const restored = earlier && { ...draft, ...mergeWithBases(merge, earlier.mine, [earlier.was, earlier.sent ?? earlier.was], draft) }
      if (!restored || isEqual(restored, draft) || !await askToContinue())
        return draft
      isUnanswered = !!earlier?.isUnanswered
      return restored
    }
    catch {
      // An older version of the app may have stored other fields.
      return draft
    }
  }

  /** Stores the draft or removes it. Before the form has loaded, the stored draft stays. */
  function updateStorage(isNeeded: boolean) {
    if (!form.value)
      return
    const [was, sent] = bases()
    stored.set(isNeeded && isChanged.value ? { mine: form.value, was, sent, isUnanswered } : undefined)
  }
  onScopeDispose(onActiveChange(isActive => isActive || updateStorage(true)))
  onUnload(() => {
    updateStorage(isUnanswered)
    if (draftKey && isUnanswered)
      toastBriefly('已为您保留编辑的内容')
  })

  /** Notes whether the reply to a save is lost. Needed only if another screen sends the request, because `submit` calls it. */
  async function trackSave<Reply>(request: Promise<Reply>) {
    try {
      const reply = await trackRefusal(request)
      isUnanswered = false
      return reply
    }
    catch (reason) {
      isUnanswered ||= reason === UNANSWERED
      throw reason
    }
  }

  const { isLocked, submit } = useSubmit()
  useLeaveGuard(() => isChanged.value && !(draftKey && isUnanswered), isLocked)
  return {
    ...loader,
    mergeServerChanges: (hasSameRows?: (one: any[], other: any[]) => boolean) => mergeServerChanges(merge, hasSameRows),
    isLocked,
    submit: (send: () => Promise<unknown>, ...options: [confirmation?: string | (() => Promise<unknown>), num?: number]) => submit(() => trackSave(send()), ...options),
    trackSave,
  }
}
