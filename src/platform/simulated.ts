import type { AdsPlugin } from './ads'
import type { CarrierLoginPlugin } from './carrierLogin'
import type { ChatAppPlugin } from './chatApp'
import type { FaceCheckPlugin } from './faceCheck'
import type { PaymentPlugin } from './payment'
import type { PushMessage, PushPlugin } from './push'
import type { SpeechPlugin } from './speech'
import { actionSheet } from './feedback'
import { hasInPageServer, sendRequest } from './network'

// The other parties of the device's services, for a browser in front of the sandbox server. The server
// decides, or has the developer decide, and only what it calls a success has happened.

type Outcome = 'success' | 'fail' | 'cancel'
interface Answer { outcome: Outcome | 'ask', result?: any }

const NAMES = { payment: '支付', carrier: '本机号码一键登录', chatLogin: '聊天应用登录', share: '分享', face: '人脸识别', ad: '激励视频' }
const OUTCOMES: Outcome[] = ['success', 'fail', 'cancel']

async function play(service: keyof typeof NAMES, request: unknown) {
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
    answer = await ask(OUTCOMES[choice ?? 2])
  }
  return answer
}

/** As a plugin tells it: the result, or a rejection with a code. */
async function settle(service: keyof typeof NAMES, request: unknown, codes = { fail: 'FAILED', cancel: 'CANCELLED' }) {
  const { outcome, result } = await play(service, request)
  if (outcome === 'success')
    return result
  const cancelled = outcome === 'cancel'
  throw Object.assign(new Error(cancelled ? '已取消' : '操作失败'), { code: codes[cancelled ? 'cancel' : 'fail'] })
}

export const Payment: PaymentPlugin = {
  pay: ({ orderInfo }) => settle('payment', orderInfo),
}

export const CarrierLogin: CarrierLoginPlugin = {
  prepare: async () => {},
  // Whoever cancels takes another number.
  login: () => settle('carrier', {}, { fail: '30006', cancel: '30002' }),
  close: async () => {},
}

export const ChatApp: ChatAppPlugin = {
  isInstalled: async () => ({ installed: true }),
  signIn: () => settle('chatLogin', {}),
  share: what => settle('share', what),
}

export const FaceCheck: FaceCheckPlugin = {
  async start(record, told) {
    const { outcome } = await play('face', record)
    const error = outcome === 'fail' ? { domain: 'WBFaceErrorDomainCompareServer' } : { desc: '已取消' }
    told({ scene: 'wb_face_callback_verify_result', res: outcome === 'success' ? { success: true } : { success: false, error } })
  },
}

const ADVERTS = [
  ['春茶上市', '高山头采，七天到家', '#2f8f6b', '#8fd1a0'],
  ['周末看电影', '两张票，一桶爆米花', '#5b3fc4', '#b08bf2'],
  ['楼下便利店', '满 39 元免费送到门口', '#d9622b', '#ffc078'],
  ['把家擦亮', '预约保洁，当天上门', '#2467c9', '#8cc1ff'],
]

/** A banner in the measures of a phone's width. */
function advert([title, text, deep, light]: string[]) {
  return `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 710 200">
<linearGradient id="a"><stop stop-color="${deep}"/><stop offset="1" stop-color="${light}"/></linearGradient>
<rect width="710" height="200" fill="url(#a)"/><circle cx="600" cy="60" r="150" fill="#fff" opacity=".16"/><circle cx="520" cy="190" r="90" fill="#fff" opacity=".14"/>
<g fill="#fff" font-family="sans-serif"><text x="48" y="96" font-size="48" font-weight="bold">${title}</text><text x="48" y="148" font-size="28" opacity=".9">${text}</text></g></svg>`)}`
}

export const Ads: AdsPlugin = {
  banner: async ({ placement }) => ({ picture: advert(ADVERTS[Number(placement.slice(-1)) % ADVERTS.length]), link: `${location.origin}/h5/advert` }),
  load: async () => {},
  async play({ placement }) {
    const { outcome } = await play('ad', { placement })
    if (outcome === 'fail')
      throw new Error('广告加载失败')
    return { isEnded: outcome === 'success' }
  },
}

const SAID = '我想要找一个保姆，会做饭，周末也能来'
let stopListening = () => {}

/** Understands the same words whatever is said, a few more every moment. */
export const Speech: SpeechPlugin = {
  async listen(_, told) {
    let length = 0
    const timer = setInterval(() => told({ text: SAID.slice(0, ++length) }), 100)
    stopListening = () => {
      clearInterval(timer)
      told({ isOver: true })
    }
  },
  stop: async () => stopListening(),
}

/** Every window is a phone of its own. */
const clientId = `phone-${Math.random().toString(36).slice(2)}`

/** What the sandbox server pushes to this phone; a test hands it on as the detail of a window event "sandbox-push". */
export const Push: PushPlugin = {
  getClientId: async () => ({ clientId }),
  async addListener(_, told) {
    const heard = (event: Event) => told((event as CustomEvent<PushMessage>).detail)
    addEventListener('sandbox-push', heard)
    const source = hasInPageServer() ? undefined : new EventSource(`/sandbox/push?client=${clientId}`)
    source?.addEventListener('message', ({ data }) => told({ payload: JSON.parse(data) }))
    return {
      async remove() {
        removeEventListener('sandbox-push', heard)
        source?.close()
      },
    }
  },
}
