import type { Ref } from 'vue'
import { registerUnsavedWork } from '@/app/unsaved'

/** Rejects when the person would rather go on. */
export const confirmLeave = () => $toolTipBox({ content: '离开后，已编辑的内容不会保留', cancelVal: '继续编辑', confirmVal: '离开' })

/**
 * Whoever is about to leave something unsaved behind is asked first. While it is being saved the screen stays:
 * should that fail, everything is still there.
 */
export function useLeaveGuard(isUnsaved: () => unknown, isSaving?: Readonly<Ref<boolean>>) {
  const ask = () => void confirmLeave().then(() => $backPage(), () => {})
  registerUnsavedWork(isUnsaved)
  onBackPress(() => {
    if (!isSaving?.value && isUnsaved())
      ask()
    return !!(isSaving?.value || isUnsaved())
  })
}
