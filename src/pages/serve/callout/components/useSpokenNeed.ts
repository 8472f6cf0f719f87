import type { ChosenFile } from '@/platform/files'
import { ref, shallowRef } from 'vue'
import { registerUnsavedWork } from '@/app/unsaved'
import { useMicrophone } from '@/kit/media/useMicrophone'
import { record } from '@/platform/audio'
import { toast, toastBriefly } from '@/platform/feedback'
import { recognizeSpeech } from '@/platform/speech'

/** The maximum length of a recording, in ms. */
const MAX_LENGTH = 600_000

/** Records the user's voice while a button is held, and recognises the text. */
export function useSpokenNeed() {
  const { isAllowed, checkPermission } = useMicrophone({ asksAtOnce: true })

  const content = ref('')
  /** "cancel" while the finger is over the cancel button. */
  const btnTipState = ref<'init' | 'ing' | 'cancel'>('init')
  /** True once a recording with text can be sent. */
  const isSend = ref(false)
  const recording = shallowRef<ChosenFile>()
  registerUnsavedWork(() => isSend.value)
  const isCancelled = () => btnTipState.value === 'cancel'
  let stop: (() => void) | undefined

  async function startRecorder() {
    if (!isAllowed())
      return checkPermission()
    if (stop)
      return
    content.value = ''
    recording.value = undefined
    btnTipState.value = 'ing'
    const recorder = record(MAX_LENGTH)
    const speech = recognizeSpeech(text => content.value = text)
    stop = speech.stop
    try {
      await speech.finished
      recorder.stop()
      const file = await recorder.file
      if (isCancelled())
        content.value = ''
      else if (content.value)
        recording.value = file
      else
        toastBriefly('没有识别到内容')
      isSend.value = !!recording.value
    }
    catch {
      recorder.stop()
      recorder.file.catch(() => {})
      content.value = ''
      toast('录音失败，请检查麦克风或稍后再试')
    }
    finally {
      btnTipState.value = 'init'
      stop = undefined
    }
  }
  const stopRecorder = () => stop?.()
  onUnload(stopRecorder)

  function reset() {
    content.value = ''
    isSend.value = false
  }

  return { content, btnTipState, isSend, recording, startRecorder, stopRecorder, reset }
}
