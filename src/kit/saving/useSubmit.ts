import { inject, ref } from 'vue'
import { toastBriefly } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'

/** A word of thanks that stays a second. */
function thank(message: string) {
  toastBriefly(message)
  return new Promise(over => setTimeout(over, 1000))
}

/**
 * For screens that send something and are done: it is sent once, the person is told, and the screen is left.
 * Only after a failure can it be sent again. Whoever has opened the screen by `$askPage` hears `true`.
 *
 *     const { isLocked, submit } = useSubmit()
 *     const save = () => submit(() => $API.address.addAddress.http(form), '提交成功')
 */
export function useSubmit() {
  const { question } = inject(screenKey)!
  const isLocked = ref(false)
  const isClosed = useIsClosed()

  /** `told` is the word of thanks, or whatever else tells the person; without it they see by themselves. `num` screens are left. */
  async function submit(send: () => Promise<unknown>, told?: string | (() => Promise<unknown>), num = 1) {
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
    await (typeof told === 'string' ? thank(told) : told?.().catch(() => {}))
    if (!isClosed())
      $backPage({ num })
  }

  return { isLocked, submit }
}
