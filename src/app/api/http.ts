import { syncClock } from '@/app/clock'
import { $CONFIG } from '@/app/config'
import { deviceFacts } from '@/platform/device'
import { toast, toastBriefly } from '@/platform/feedback'
import { sendRequest } from '@/platform/network'
import { storage } from '@/platform/storage'
import { markTappedButton } from '@/platform/tappedButton'
import { createScreenCheck, top } from '@/shell/stack'
import { $store } from '@/store'
import { withoutNulls } from './readers'

export type ShowMessage = (msg: string) => void

interface FailureHandler {
  /** Handlers of business codes. The request rejects with the handler's result. `isInFront` tells whether its screen is still in front. */
  codes: Record<string, (msg: string, isRead: boolean, isInFront: () => boolean) => Promise<'sure' | 'cancel'> | void>
  /** Shows the message of any other code. */
  showMessage: ShowMessage
}

let failureHandler: FailureHandler = { codes: {}, showMessage: msg => toast(msg) }
export function setFailureHandler(handler: FailureHandler) {
  failureHandler = handler
}

/** A call rejects with this if its reply was lost. The server may have carried out the request. */
export const UNANSWERED = Symbol('unanswered')
/** A call rejects with this if the phone is offline. Nothing was sent. */
export const OFFLINE = Symbol('offline')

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

function rejectWithToast(message: string, reason: symbol): Promise<never> {
  toastBriefly(message)
  return Promise.reject(reason)
}

async function sendWithSession(url: string, method: string, data: any) {
  const headers = { ...sessionHeaders(), pushClientId: $store.sysConfig.getPushClientId }
  const isGet = method.toUpperCase() === 'GET'
  const sentAt = Date.now()
  const reply = await sendRequest({ url, method, headers, ...(isGet ? { query: data } : { body: data }) }).finally(markTappedButton())
  syncClock(reply.headers.date, sentAt)
  return reply
}

/** Returns the payload of a successful reply. Shows any failure and rejects. */
async function readReply({ status, headers, data }: Awaited<ReturnType<typeof sendRequest>>, isRead: boolean, isInFront: () => boolean, showMessage = failureHandler.showMessage) {
  if (!status)
    return rejectWithToast('错误的消息内容', UNANSWERED)
  if (status !== 200)
    return rejectWithToast(`错误码:${status}`, UNANSWERED)

  const { code, msg, data: payload } = (data ?? {}) as Record<string, any>
  if (!code || !msg)
    return rejectWithToast('错误的数据内容', UNANSWERED)
  if (Object.hasOwn(failureHandler.codes, code))
    return Promise.reject(await failureHandler.codes[code](`${msg}`, isRead, isInFront))
  if (`${code}` !== '200') {
    showMessage(`${msg}`)
    return Promise.reject(code)
  }
  if (headers.authorization)
    $store.user.updateUserToken(headers.authorization)
  return withoutNulls(payload)
}

let changes = 0
/** The number of changes so far. A reply to a read that was sent before a change may be stale. */
export const changeCount = () => changes
/** Call this after another user may have changed data. Later reads then send a request of their own. */
export const invalidatePendingReads = () => void changes++

/**
 * Sends a request to the API server and returns the payload of the reply. If it fails, it shows the reason and rejects.
 *
 * Identical calls of one screen share a pending request. A read doesn't share a request that was sent before a change.
 * If the user signs out or in before the reply arrives, the call rejects and shows nothing.
 *
 * `showMessage` replaces the dialog with the server's message.
 */
export function request<Reply>(url: string, method: string, data: unknown, isRead = method.toUpperCase() === 'GET', showMessage?: ShowMessage): Promise<Reply> {
  if ($store.sysConfig.getNetworkType === 'none')
    return rejectWithToast('网络已断开', OFFLINE)

  const session = $store.user.getSession
  const isSameSession = () => session === $store.user.getSession
  const isInFront = createScreenCheck()
  const key = JSON.stringify([session, isRead && changes, top.value?.route, url, method, data])
  const pendingRequests = $CONFIG.REPEAT_REQUEST
  return pendingRequests[key] ??= sendWithSession(url, method, data)
    // This comes first, so that the user can repeat the call while the failure's dialog is open.
    .finally(() => {
      delete pendingRequests[key]
      if (!isRead)
        changes++
    })
    .then(
      reply => isSameSession() ? readReply(reply, isRead, isInFront, showMessage) : Promise.reject(UNANSWERED),
      () => isSameSession() ? rejectWithToast('服务器维护中，无法请求', UNANSWERED) : Promise.reject(UNANSWERED),
    )
}
