import { inject, ref } from 'vue'
import { toastBriefly } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'
import { oneAtATime } from './oneAtATime'

/** Gives the user a second to read the message. */
function showMessage(message: string) {
  toastBriefly(message)
  return new Promise(resolve => setTimeout(resolve, 1000))
}

/**
 * Saves a form once, shows a message and closes the screen. After a failure, the user can try again. If the screen was
 * opened by `$askPage`, the result of `$askPage` is true.
 *
 *     const { isLocked, submit } = useSubmit()
 *     const save = () => submit(() => $API.address.addAddress.http(form), '提交成功')
 */
export function useSubmit() {
  const { question } = inject(screenKey)!
  const isLocked = ref(false)
  const isClosed = useIsClosed()

  /** `confirmation` is a message, or a function that shows one. `num` is the number of screens to close. */
  async function submit(send: () => Promise<unknown>, confirmation?: string | (() => Promise<unknown>), num = 1) {
    if (isLocked.value)
      return
    isLocked.value = true
    try {
      await send()
    }
    catch (reason) {
      isLocked.value = false
      throw reason
    }
    question?.answer(true)
    if (isClosed())
      return
    await (typeof confirmation === 'string' ? showMessage(confirmation) : confirmation?.().catch(() => {}))
    if (!isClosed())
      $backPage({ num })
  }

  return { isLocked, submit: oneAtATime(submit) }
}
