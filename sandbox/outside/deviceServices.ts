import type { World } from '../world'
import { find, Refusal, refuse } from '../route'
import { receivePayment } from '../wallet/payments'

// The other party of a device service: the payment app, the carrier, the chat app, the face check, the ad.

export type Service = 'payment' | 'carrier' | 'chatLogin' | 'share' | 'face' | 'ad'
export type Outcome = 'success' | 'fail' | 'cancel'
export type Outcomes = Record<Service, Outcome | 'ask'>

export function sameOutcomeForAll(outcome: Outcome | 'ask'): Outcomes {
  return { payment: outcome, carrier: outcome, chatLogin: outcome, share: outcome, face: outcome, ad: outcome }
}

/** A proof that the app takes to a sign-in endpoint: it works once. */
export interface Grant {
  code: string
  /** The phone's own number, as the carrier knows it. */
  mobile?: string
  chatAccount?: string
}

function grant(world: World, facts: Omit<Grant, 'code'>) {
  const code = crypto.randomUUID()
  world.grants.push({ code, ...facts })
  return code
}

export function redeemGrant(world: World, code: string) {
  const index = world.grants.findIndex(grant => grant.code === code)
  return index < 0 ? refuse('授权已失效，请重试') : world.grants.splice(index, 1)[0]
}

/** What happens at the other party's when it goes well, and what it tells the device. */
const success: Record<Service, (world: World, request: any) => unknown> = {
  payment: (world, orderInfo: string) => receivePayment(world, orderInfo),
  carrier: (world, request) => ({
    access_token: grant(world, { mobile: request?.mobile ?? world.users[0].mobile }),
    openid: 'sandbox-phone',
  }),
  chatLogin: (world, request) => ({ code: grant(world, { chatAccount: request?.account ?? 'sandbox-chat' }) }),
  share: (world, what) => {
    world.sharedMessages.push(what)
    return {}
  },
  face: (world, request) => {
    const check = find(world.faceChecks, request?.orderNo, '认证单')
    check.passed = true
    return { orderNo: check.id }
  },
  ad: (world) => {
    world.adsWatched++
    return {}
  },
}

/** `request` is what the app hands to the device service. Without a choice made, the developer is asked. */
export function simulateService(world: World, { service, request, outcome }: { service: Service, request?: unknown, outcome?: Outcome }) {
  if (!Object.hasOwn(success, service))
    refuse(`没有这项服务：${service}`)
  const decided = outcome ?? world.outcomes[service]
  if (decided !== 'success')
    return { outcome: decided }
  try {
    return { outcome: decided, result: success[service](world, request) }
  }
  catch (error) {
    // Such as a payment for an order that was cancelled meanwhile: the other party refuses as well.
    if (error instanceof Refusal)
      return { outcome: 'fail', message: error.message }
    throw error
  }
}
