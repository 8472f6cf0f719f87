import { syncClock } from '@/app/clock'
import { $CONFIG } from '@/app/config'
import { deviceFacts } from '@/platform/device'
import { toast, toastBriefly } from '@/platform/feedback'
import { sendRequest } from '@/platform/network'
import { storage } from '@/platform/storage'
import { markTappedButton } from '@/platform/tappedButton'
import { top } from '@/shell/stack'
import { $store } from '@/store'
import { withoutNulls } from './readers'

/** What the screens above lend to the request function; handed in at start-up. */
interface Host {
  /** Business codes that lead somewhere. Each handler settles with what the request rejects with. */
  codes: Record<string, (msg: string, isRead: boolean) => Promise<'sure' | 'cancel'> | void>
  /** Shows any other failure's message. */
  tell: (msg: string) => void
}

let host: Host = { codes: {}, tell: msg => toast(msg) }
export function setFailureHandler(by: Host) {
  host = by
}

/** What a call rejects with that was sent and not answered: the server may have carried it out all the same. */
export const UNANSWERED = Symbol('unanswered')

/** Standard Base64 over the UTF-8 bytes. */
const base64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

export function sessionHeaders() {
  const token = $store.user.getUserToken
  if (!$CONFIG.DEVICE_INFO && token) {
    const { brand, model, system, platform, deviceId } = deviceFacts()
    $CONFIG.DEVICE_INFO = base64(JSON.stringify({ brand, model, system, platform, deviceId }))
  }
  return {
    'lang': storage.get<string>('lang') ?? 'zh-CN',
    'Content-type': 'application/json',
    'Authorization': token,
    'sys': $CONFIG.DEVICE_INFO,
    'ctype': `${$CONFIG.CTYPE}`,
    'v': $CONFIG.VERSION,
  }
}

/** Shows the message and rejects: the caller has nothing more to say. */
function refuse(message: string, reason?: typeof UNANSWERED): Promise<never> {
  toastBriefly(message)
  return Promise.reject(reason)
}

function exchange(url: string, method: string, data: any) {
  const headers = { ...sessionHeaders(), pushClientId: $store.sysConfig.getPushClientId }
  const inAddress = method.toUpperCase() === 'GET'
  return sendRequest({ url, method, headers, ...(inAddress ? { query: data } : { body: data }) }).finally(markTappedButton())
}

async function judge({ status, headers, data }: Awaited<ReturnType<typeof sendRequest>>, isRead: boolean) {
  syncClock(headers.date)
  if (!status)
    return refuse('错误的消息内容', UNANSWERED)
  if (status !== 200)
    return refuse(`错误码:${status}`, UNANSWERED)

  const { code, msg, data: payload } = (data ?? {}) as Record<string, any>
  if (!code || !msg)
    return refuse('错误的数据内容', UNANSWERED)
  if (Object.hasOwn(host.codes, code))
    return Promise.reject(await host.codes[code](`${msg}`, isRead))
  if (`${code}` !== '200') {
    host.tell(`${msg}`)
    return Promise.reject(code)
  }
  if (headers.authorization)
    $store.user.updateUserToken(headers.authorization)
  return withoutNulls(payload)
}

let changes = 0
/** How often something has been changed on the server: a question asked before a change isn't the same one after it. */
export const changeCount = () => changes
/** Somebody else has changed something, or may have: whoever asks now isn't served with an answer from before. */
export const countForeignChange = () => void changes++

/**
 * The only road to the API server. Settles with the reply's payload; a failure has been shown when it rejects.
 *
 * An identical call of the same screen that is still under way is joined: one request, one answer for both. But
 * once something has been changed, nobody joins a read that began before. Whoever has signed out or in since they
 * asked gets no answer, and neither does the next person: the call rejects, and nothing is shown.
 */
export function request<Reply>(url: string, method: string, data: unknown, isRead = method.toUpperCase() === 'GET'): Promise<Reply> {
  if ($store.sysConfig.getNetworkType === 'none')
    return refuse('网络已断开')

  const session = $store.user.getSession
  const isOfThisSession = () => session === $store.user.getSession
  const key = JSON.stringify([session, isRead && changes, top.value?.route, url, method, data])
  const underWay = $CONFIG.REPEAT_REQUEST
  return underWay[key] ??= exchange(url, method, data)
    // Before the reply is judged: the same call may be sent again while a dialog about this one is open.
    .finally(() => {
      delete underWay[key]
      if (!isRead)
        changes++
    })
    .then(
      reply => isOfThisSession() ? judge(reply, isRead) : Promise.reject(UNANSWERED),
      () => isOfThisSession() ? refuse('服务器维护中，无法请求', UNANSWERED) : Promise.reject(UNANSWERED),
    )
}
