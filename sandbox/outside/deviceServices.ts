import type { World } from '../world'
import { find, Refusal, refuse } from '../route'
import { receivePayment } from '../wallet/payments'

// Simulates the services behind the device: payment app, carrier, chat app, face check and ads.

export type Service = 'payment' | 'carrier' | 'chatLogin' | 'share' | 'face' | 'ad'
export type Outcome = 'success' | 'fail' | 'cancel'
export type Outcomes = Record<Service, Outcome | 'ask'>

export function sameOutcomeForAll(outcome: Outcome | 'ask'): Outcomes {
  return { payment: outcome, carrier: outcome, chatLogin: outcome, share: outcome, face: outcome, ad: outcome }
}

/** A one-time code that the app exchanges for a sign-in. */
export interface Grant {
  code: string
  /** The number of the phone's SIM card. */
  mobile?: string
  chatAccount?: string
}

function issueGrant(world: World, fields: Omit<Grant, 'code'>) {
  const code = crypto.randomUUID()
  world.grants.push({ code, ...fields })
  return code
}

export function redeemGrant(world: World, code: string) {
  const index = world.grants.findIndex(grant => grant.code === code)
  return index < 0 ? refuse('授权已失效，请重试') : world.grants.splice(index, 1)[0]
}

/** The effect of a successful call, and its result for the device. */
const success: Record<Service, (world: World, request: any) => unknown> = {
  payment: (world, orderInfo: string) => receivePayment(world, orderInfo),
  carrier: (world, request) => ({
    access_token: issueGrant(world, { mobile: request?.mobile ?? world.users[0].mobile }),
    openid: 'sandbox-phone',
  }),
  chatLogin: (world, request) => ({ code: issueGrant(world, { chatAccount: request?.account ?? 'sandbox-chat' }) }),
  share: (world, content) => {
    world.sharedMessages.push(content)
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

/** `request` is the app's argument to the device service. With the outcome 'ask', the app lets the developer choose. */
export function simulateService(world: World, { service, request, outcome }: { service: Service, request?: unknown, outcome?: Outcome }) {
  if (!Object.hasOwn(success, service))
    refuse(`没有这项服务：${service}`)
  const chosenOutcome = outcome ?? world.outcomes[service]
  if (chosenOutcome !== 'success')
    return { outcome: chosenOutcome }
  try {
    return { outcome: chosenOutcome, result: success[service](world, request) }
  }
  catch (error) {
    // For example, a cancelled order can't be paid any more.
    if (error instanceof Refusal)
      return { outcome: 'fail', message: error.message }
    throw error
  }
}
