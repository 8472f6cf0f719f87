import type { SmsRequest } from '@/records/system'
import { ref } from 'vue'
import { toast } from '@/platform/feedback'
import { storage } from '@/platform/storage'

const SAVED_AT = 'closeCodeLoginTime'
const SAVED_SECONDS = 'closeCodeLoginSNum'
/** The minimum time between two codes, for all purposes together. */
const WAIT_SECONDS = 60

/**
 * Sends SMS codes and counts down until the next one can be sent. The countdown continues on other screens and
 * after a restart of the app.
 */
export function useSmsCode(sysCode: SmsRequest['sysCode']) {
  const loginCodeSNum = ref(0)
  const isSending = ref(false)
  let endTime = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function clearSaved() {
    storage.remove(SAVED_AT)
    storage.remove(SAVED_SECONDS)
  }

  function tick() {
    const remaining = Math.max(endTime - Date.now(), 0)
    loginCodeSNum.value = Math.ceil(remaining / 1000)
    if (remaining)
      timer = setTimeout(tick, remaining % 1000 || 1000)
    else
      clearSaved()
  }

  function start(seconds: number) {
    clearTimeout(timer)
    loginCodeSNum.value = seconds
    endTime = Date.now() + seconds * 1000
    tick()
  }

  onShow(() => {
    const [time, remaining] = [storage.get<number>(SAVED_AT), storage.get<number>(SAVED_SECONDS)]
    if (loginCodeSNum.value || !time || !remaining)
      return
    const passed = Math.round(Date.now() / 1000) - Math.round(time / 1000)
    const secondsLeft = Math.min(remaining - Math.max(passed, 0), WAIT_SECONDS)
    if (secondsLeft > 0)
      start(secondsLeft)
  })

  const isClosed = useIsClosed()
  function saveCountdown() {
    clearTimeout(timer)
    if (!loginCodeSNum.value)
      return clearSaved()
    storage.set(SAVED_AT, Date.now())
    storage.set(SAVED_SECONDS, loginCodeSNum.value)
  }
  onUnload(saveCountdown)

  async function sendCode(mobile: string) {
    isSending.value = true
    try {
      // If the user closes and reopens the screen, a repeated request shares the pending reply.
      await $API.login.sendCode.http({ mobile, sysCode })
    }
    finally {
      isSending.value = false
    }
    toast('验证码已发送，请留意手机')
    start(WAIT_SECONDS)
    if (isClosed())
      saveCountdown()
  }

  return { loginCodeSNum, isSending, sendCode }
}
