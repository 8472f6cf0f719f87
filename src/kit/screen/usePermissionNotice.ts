import type { PermissionKind } from '@/platform/permissions'
import { onScopeDispose } from 'vue'
import { onForeground } from '@/platform/lifecycle'

/**
 * Returns a function that explains to the user why the phone will ask for permissions, unless all are granted. It rejects if
 * the user declines. The permissions are read before the tap, because iPhones open a file chooser only within the tap itself.
 */
export function usePermissionNotice(kinds: PermissionKind[], reason: string) {
  let areGranted = false
  const read = async () => void (areGranted = !(await Promise.all(kinds.map($checkAppPermission))).includes(false))
  onShow(read)
  onScopeDispose(onForeground(read))

  return async () => {
    if (!areGranted)
      await $toolTipBox({ content: reason, confirmVal: '继续' })
  }
}
