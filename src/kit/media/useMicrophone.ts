import { onScopeDispose } from 'vue'
import { askMicrophone } from '@/platform/audio'
import { toast } from '@/platform/feedback'
import { onForeground } from '@/platform/lifecycle'

/** Whether the person lets a screen hear them. Who has refused that for good is shown the way to the system's settings. */
export function useMicrophone({ asksAtOnce = false } = {}) {
  let isRecordPermission = ''
  /** The person is in the system's settings to allow it. */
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
