import type { World } from './world'
import { storeRulesOf } from './shops/convenience'

/** Returns a function that sends requests as the user with this phone number, or as the first seeded user. */
export function createClient(world: World, mobile?: string) {
  const { token } = world.signIn(mobile)
  return async (path: string, input: object = {}, method = 'POST') => {
    const query = method === 'GET' ? `?${new URLSearchParams(input as Record<string, string>)}` : ''
    const reply = await world.fetch(new Request(`http://sandbox.test/app${path}${query}`, {
      method,
      headers: { 'Authorization': token, 'Content-Type': 'application/json' },
      body: method === 'GET' ? undefined : JSON.stringify(input),
    }))
    return reply.json()
  }
}

/** Makes a shop charge the same delivery fee for every order. */
export function setFreight(world: World, shopId: number, yuan: number) {
  Object.assign(storeRulesOf(world, shopId).delivery ?? {}, { basicDeliveryFee: yuan })
  return Object.assign(world.freights.find(freight => freight.shopId === shopId)!, { rule: '0-0', numbers: [1, yuan, 0, 0], cityIds: [] })
}
