import { onScopeDispose } from 'vue'
import { askMicrophone } from '@/platform/audio'
import { toast } from '@/platform/feedback'
import { onForeground } from '@/platform/lifecycle'

/** Asks for access to the microphone. If the user has denied it, a dialog opens the system's settings. */
export function useMicrophone({ asksAtOnce = false } = {}) {
  let isRecordPermission = ''
  /** The user was sent to the system's settings. */
  let isOpenSetting = false

  async function checkPermission(mode?: 'init') {
    isRecordPermission = await askMicrophone()
    if (isRecordPermission === 'granted' || mode === 'init')
      return
    if (isRecordPermission === 'prompt')
      return toast('无法录音，请检查麦克风')
    await $toolTipBox({ content: '该操作需要您授权麦克风权限', confirmVal: '去授权' })
    isOpenSetting = true
    $openAppPermissionSetting()
  }
  void checkPermission(asksAtOnce ? undefined : 'init').catch(() => {})

  onScopeDispose(onForeground(() => {
    if (isOpenSetting)
      void checkPermission().catch(() => {})
    isOpenSetting = false
  }))

  return { isAllowed: () => isRecordPermission === 'granted', checkPermission: () => checkPermission().catch(() => {}) }
}
