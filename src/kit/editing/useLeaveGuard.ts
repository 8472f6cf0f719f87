import type { Ref } from 'vue'
import { registerUnsavedWork } from '@/app/unsaved'

/** Rejects if the user stays. */
export const confirmLeave = () => $toolTipBox({ content: '离开后，已编辑的内容不会保留', cancelVal: '继续编辑', confirmVal: '离开' })

/**
 * Asks the user before a back press discards unsaved changes. While the changes are being saved, the screen stays open,
 * so that nothing is lost if that fails.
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
