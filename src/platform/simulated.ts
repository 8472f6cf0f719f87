/*
 * Stands in for the phone's plugins, so that the app's flows run in a browser. Payment, sign-in,
 * sharing, face checks and adverts go through `requestOutcome`, which asks the sandbox server and,
 * if that leaves the choice open, the developer. Each plugin then turns the outcome into its own
 * form: a rejection with a code, a report to a listener or a flag. Speech and pushes have no
 * outcome and report to their listeners over time.
 */
import type { AdsPlugin } from './ads'
import type { CarrierLoginPlugin } from './carrierLogin'
import type { ChatAppPlugin } from './chatApp'
import type { FaceCheckPlugin } from './faceCheck'
import type { PaymentPlugin } from './payment'
import type { PushMessage, PushPlugin } from './push'
import type { SpeechPlugin } from './speech'
import { actionSheet } from './feedback'
import { hasInPageServer, sendRequest } from './network'

// Simulates the external services in a browser with the sandbox server. The server or the developer chooses
// the outcome of each call.

type Outcome = 'success' | 'fail' | 'cancel'
interface Answer { outcome: Outcome | 'ask', result?: any }

const NAMES = { payment: '支付', carrier: '本机号码一键登录', chatLogin: '聊天应用登录', share: '分享', face: '人脸识别', ad: '激励视频' }
/**
 * The first two follow the order of the buttons in `requestOutcome`, and the last stands for a
 * closed sheet. Reordering one list without the other would swap the outcomes.
 */
const OUTCOMES: Outcome[] = ['success', 'fail', 'cancel']

async function requestOutcome(service: keyof typeof NAMES, request: unknown) {
  const ask = async (outcome?: Outcome): Promise<Answer> => {
    const { status, data } = await sendRequest({
      url: '/sandbox/play',
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: { service, request, outcome },
    })
    return status === 200 ? data : { outcome: 'fail' }
  }
  let answer = await ask()
  if (answer.outcome === 'ask') {
    const choice = await actionSheet(['成功', '失败'], `沙盒 · ${NAMES[service]}`)
    // The second request tells the server the choice, and its reply counts. Tapping "失败" gives 1
    // and so "fail"; closing the sheet gives no index, so 2 selects "cancel".
    answer = await ask(OUTCOMES[choice ?? 2])
  }
  return answer
}

/** Returns the result or rejects with a code, as a plugin does. */
async function resultOf(service: keyof typeof NAMES, request: unknown, codes = { fail: 'FAILED', cancel: 'CANCELLED' }) {
  const { outcome, result } = await requestOutcome(service, request)
  if (outcome === 'success')
    return result
  // An outcome that is neither "success" nor "cancel" ends up as a failure.
  const cancelled = outcome === 'cancel'
  throw Object.assign(new Error(cancelled ? '已取消' : '操作失败'), { code: codes[cancelled ? 'cancel' : 'fail'] })
}

export const Payment: PaymentPlugin = {
  pay: ({ orderInfo }) => resultOf('payment', orderInfo),
}

export const CarrierLogin: CarrierLoginPlugin = {
  prepare: async () => {},
  // The code for a cancelled sign-in means that the user wants another number.
  login: () => resultOf('carrier', {}, { fail: '30006', cancel: '30002' }),
  close: async () => {},
}

export const ChatApp: ChatAppPlugin = {
  isInstalled: async () => ({ installed: true }),
  signIn: () => resultOf('chatLogin', {}),
  share: content => resultOf('share', content),
}

export const FaceCheck: FaceCheckPlugin = {
  async start(record, listener) {
    const { outcome } = await requestOutcome('face', record)
    // A face check reports a failure through the listener instead of rejecting. Only a real
    // failure has a `domain`; a cancelled check has just a `desc`. On success this value isn't
    // used.
    const error = outcome === 'fail' ? { domain: 'WBFaceErrorDomainCompareServer' } : { desc: '已取消' }
    listener({ scene: 'wb_face_callback_verify_result', res: outcome === 'success' ? { success: true } : { success: false, error } })
  },
}

const ADVERTS = [
  ['春茶上市', '高山头采，七天到家', '#2f8f6b', '#8fd1a0'],
  ['周末看电影', '两张票，一桶爆米花', '#5b3fc4', '#b08bf2'],
  ['楼下便利店', '满 39 元免费送到门口', '#d9622b', '#ffc078'],
  ['把家擦亮', '预约保洁，当天上门', '#2467c9', '#8cc1ff'],
]

/**
 * The SVG has to be encoded, because the "#" of a colour would otherwise start the fragment of the
 * address and cut the picture off.
 */
function drawAdvert([title, text, deep, light]: string[]) {
  return `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 710 200">
<linearGradient id="a"><stop stop-color="${deep}"/><stop offset="1" stop-color="${light}"/></linearGradient>
<rect width="710" height="200" fill="url(#a)"/><circle cx="600" cy="60" r="150" fill="#fff" opacity=".16"/><circle cx="520" cy="190" r="90" fill="#fff" opacity=".14"/>
<g fill="#fff" font-family="sans-serif"><text x="48" y="96" font-size="48" font-weight="bold">${title}</text><text x="48" y="148" font-size="28" opacity=".9">${text}</text></g></svg>`)}`
}

export const Ads: AdsPlugin = {
  // The last character of the placement must be a digit, which wraps around the list: a placement
  // ending in 5 gives 5 % 4 = 1, the second advert.
  banner: async ({ placement }) => ({ picture: drawAdvert(ADVERTS[Number(placement.slice(-1)) % ADVERTS.length]), link: `${location.origin}/h5/advert` }),
  load: async () => {},
  async play({ placement }) {
    const { outcome } = await requestOutcome('ad', { placement })
    if (outcome === 'fail')
      throw new Error('广告加载失败')
    // Closing the advert early isn't an error: the call resolves, but with `isEnded` false.
    return { isEnded: outcome === 'success' }
  },
}

const SPOKEN_TEXT = '我想要找一个保姆，会做饭，周末也能来'
/**
 * Shared by `listen`, which replaces it, and `stop`, which calls it. The empty function lets
 * `stop` run before the first `listen`.
 */
let stopListening = () => {}

/** Always recognises the same text, one character after another. */
export const Speech: SpeechPlugin = {
  async listen(_, listener) {
    let length = 0
    // Reports one more character every 100 ms, starting with the first. Once the text is complete,
    // `slice` keeps returning all of it until `stop` clears the timer.
    const timer = setInterval(() => listener({ text: SPOKEN_TEXT.slice(0, ++length) }), 100)
    stopListening = () => {
      clearInterval(timer)
      listener({ isOver: true })
    }
  },
  stop: async () => stopListening(),
}

/** Each window counts as a different phone. */
const clientId = `phone-${Math.random().toString(36).slice(2)}`

/** Receives pushes from the sandbox server, or in tests from the window event "sandbox-push". */
export const Push: PushPlugin = {
  getClientId: async () => ({ clientId }),
  async addListener(_, listener) {
    const onPush = (event: Event) => listener((event as CustomEvent<PushMessage>).detail)
    addEventListener('sandbox-push', onPush)
    // An `EventSource` connects over the network and would bypass a server inside the page, so
    // then only the window event delivers pushes.
    const source = hasInPageServer() ? undefined : new EventSource(`/sandbox/push?client=${clientId}`)
    source?.addEventListener('message', ({ data }) => listener({ payload: JSON.parse(data) }))
    return {
      async remove() {
        removeEventListener('sandbox-push', onPush)
        source?.close()
      },
    }
  },
}
