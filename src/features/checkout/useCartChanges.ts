import type { CartLine } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import { ref } from 'vue'
import { UNANSWERED } from '@/app/api/http'
import { createUserCheck } from '@/store/user'

export type CartChanges = ReturnType<typeof useCartChanges>

/** The number of pieces that the buyer wants of a line. */
type WantedCount = number | 'none'

/** One piece less, or the stock if it has fallen below the count. */
export const decreasedCount = (count: number, stock: number) => Math.max(count > stock ? stock : count - 1, 0)

export interface CartCalls {
  setNumber: (cartId: Numeric, number: number) => Promise<unknown>
  remove: (cartIds: Numeric[]) => Promise<unknown>
}

export const CART_CALLS: CartCalls = {
  setNumber: (id, number) => $API.cart.updateCartNum.http({ id, number }),
  remove: cartIds => $API.cart.delCartGoods.http(cartIds),
}

/**
 * Changes the lines of a cart or a shop's bag. Changes show at once and are sent one after the other; for each line,
 * only the latest count is sent. Afterwards, `reload` loads the cart, which undoes refused changes on the screen. It
 * must reject if it fails.
 *
 *     const changes = useCartChanges(load)
 *     const lines = computed(() => changes.applyTo(bag.value))
 */
export function useCartChanges(reload: (isChanged: boolean) => Promise<unknown>, { setNumber, remove } = CART_CALLS) {
  const wantedCounts = ref(new Map<Numeric, WantedCount>())
  let sending: Promise<boolean> | undefined

  const send = (cartId: Numeric, count: WantedCount) => count === 'none' ? remove([cartId]) : setNumber(cartId, count)

  async function sendAll() {
    const sent = new Map<Numeric, WantedCount>()
    const nextChange = () => [...wantedCounts.value].find(([cartId, count]) => sent.get(cartId) !== count)
    const isSameUser = createUserCheck()
    let isRefused = false
    while (nextChange()) {
      for (let change = nextChange(); change; change = nextChange()) {
        const [cartId, count] = change
        try {
          await send(cartId, count)
          sent.set(cartId, count)
        }
        catch {
          if (!isSameUser())
            return Promise.reject(UNANSWERED)
          isRefused = true
          wantedCounts.value.delete(cartId)
        }
      }
      const isReloaded = await reload(sent.size > 0).then(() => true, () => false)
      for (const [cartId, count] of isReloaded ? sent : []) {
        if (wantedCounts.value.get(cartId) === count)
          wantedCounts.value.delete(cartId)
      }
    }
    return !isRefused
  }

  function setCount(cartId: Numeric, count: WantedCount) {
    wantedCounts.value.set(cartId, count)
    sending ??= sendAll().finally(() => sending = undefined)
  }

  return {
    /** Returns the lines with all changes that aren't confirmed yet. */
    applyTo: (lines: CartLine[]) => lines.flatMap((line) => {
      const number = wantedCounts.value.get(line.cartId) ?? line.number
      return number === 'none' ? [] : { ...line, number }
    }),
    change: (cartId: Numeric, number: number) => setCount(cartId, number),
    remove: (cartId: Numeric) => setCount(cartId, 'none'),
    /** Resolves to true if the server accepted all changes. Rejects if the user has signed out. */
    waitUntilSent: async () => await sending ?? true,
  }
}
