import type { CartLine } from '@/records/checkout'
import type { Numeric } from '@/records/user'
import { ref } from 'vue'

export type CartChanges = ReturnType<typeof useCartChanges>

/** How many of a line there should be. */
type Wish = number | 'none'

/** One piece less. Where others have bought since, what is left: any more would be refused. */
export const decreasedCount = (count: number, stock: number) => Math.max(count > stock ? stock : count - 1, 0)

/** How the server is told. */
export interface CartCalls {
  setNumber: (cartId: Numeric, number: number) => Promise<unknown>
  remove: (cartIds: Numeric[]) => Promise<unknown>
}

export const CART_CALLS: CartCalls = {
  setNumber: (id, number) => $API.cart.updateCartNum.http({ id, number }),
  remove: cartIds => $API.cart.delCartGoods.http(cartIds),
}

/**
 * Changes to lines of the cart, in the cart screen and in a shop's bag. They show at once and are sent one after
 * the other; of a line that is tapped faster than the server answers, the last wish counts. Then `reload` reads
 * the cart again, so that what was refused is back at what the server holds; it rejects when that failed.
 *
 *     const changes = useCartChanges(load)
 *     const lines = computed(() => changes.applyTo(bag.value))
 */
export function useCartChanges(reload: (isChanged: boolean) => Promise<unknown>, { setNumber, remove } = CART_CALLS) {
  const wishes = ref(new Map<Numeric, Wish>())
  let sending: Promise<boolean> | undefined

  const send = (cartId: Numeric, wish: Wish) => wish === 'none' ? remove([cartId]) : setNumber(cartId, wish)

  async function sendAll() {
    const done = new Map<Numeric, Wish>()
    const next = () => [...wishes.value].find(([cartId, wish]) => done.get(cartId) !== wish)
    let isRefused = false
    while (next()) {
      for (let change = next(); change; change = next()) {
        const [cartId, wish] = change
        try {
          await send(cartId, wish)
          done.set(cartId, wish)
        }
        catch {
          isRefused = true
          wishes.value.delete(cartId)
        }
      }
      const isRead = await reload(done.size > 0).then(() => true, () => false)
      for (const [cartId, wish] of isRead ? done : []) {
        if (wishes.value.get(cartId) === wish)
          wishes.value.delete(cartId)
      }
    }
    return !isRefused
  }

  function wish(cartId: Numeric, wish: Wish) {
    wishes.value.set(cartId, wish)
    sending ??= sendAll().finally(() => sending = undefined)
  }

  return {
    /** Lines as the person wants them. */
    applyTo: (lines: CartLine[]) => lines.flatMap((line) => {
      const number = wishes.value.get(line.cartId) ?? line.number
      return number === 'none' ? [] : { ...line, number }
    }),
    change: (cartId: Numeric, number: number) => wish(cartId, number),
    remove: (cartId: Numeric) => wish(cartId, 'none'),
    /** Once the server knows all of them: whether it took them all. */
    waitUntilSent: async () => await sending ?? true,
  }
}
