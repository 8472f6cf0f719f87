import type { SmsRequest } from '@/records/system'
import { ref } from 'vue'
import { toast } from '@/platform/feedback'
import { storage } from '@/platform/storage'

const LEFT_AT = 'closeCodeLoginTime'
const LEFT_WITH = 'closeCodeLoginSNum'
/** Seconds from one code to the next, whatever they are for. */
const PAUSE = 60

/** Sends SMS codes. The pause after one goes with the person from screen to screen, and outlives the app. */
export function useSmsCode(sysCode: SmsRequest['sysCode']) {
  const loginCodeSNum = ref(0)
  const isSending = ref(false)
  let until = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function forget() {
    storage.remove(LEFT_AT)
    storage.remove(LEFT_WITH)
  }

  function tick() {
    const rest = Math.max(until - Date.now(), 0)
    loginCodeSNum.value = Math.ceil(rest / 1000)
    if (rest)
      timer = setTimeout(tick, rest % 1000 || 1000)
    else
      forget()
  }

  function start(seconds: number) {
    clearTimeout(timer)
    loginCodeSNum.value = seconds
    until = Date.now() + seconds * 1000
    tick()
  }

  onShow(() => {
    const [time, rest] = [storage.get<number>(LEFT_AT), storage.get<number>(LEFT_WITH)]
    if (loginCodeSNum.value || !time || !rest)
      return
    const passed = Math.round(Date.now() / 1000) - Math.round(time / 1000)
    const left = Math.min(rest - Math.max(passed, 0), PAUSE)
    if (left > 0)
      start(left)
  })

  const isClosed = useIsClosed()
  function leave() {
    clearTimeout(timer)
    if (!loginCodeSNum.value)
      return forget()
    storage.set(LEFT_AT, Date.now())
    storage.set(LEFT_WITH, loginCodeSNum.value)
  }
  onUnload(leave)

  async function sendCode(mobile: string) {
    isSending.value = true
    try {
      // Whoever leaves and comes back while it is under way gets the same answer.
      await $API.login.sendCode.http({ mobile, sysCode })
    }
    finally {
      isSending.value = false
    }
    toast('验证码已发送，请留意手机')
    start(PAUSE)
    if (isClosed())
      leave()
  }

  return { loginCodeSNum, isSending, sendCode }
}
