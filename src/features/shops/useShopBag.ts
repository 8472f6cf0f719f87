import type { Bag, BagKind } from './bags'
import type { CartLine } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import { computed, inject, ref, shallowRef } from 'vue'
import { sameId } from '@/app/api/readers'
import { money, sum } from '@/app/money'
import { useCartChanges } from '@/features/checkout/useCartChanges'
import { latest } from '@/kit/loading/latest'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { hideLoading, showLoading, toast } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'

/** Rounds up to whole cents. */
export const bagTotal = (lines: Pick<CartLine, 'price' | 'number'>[]) => sum(lines.map(({ price, number }) => money(price).times(number))).ceil().number

export type ShopBag = ReturnType<typeof useShopBag>

/** The bag of the user in one shop. It is empty for visitors. */
export function useShopBag(shopId: () => Numeric | undefined, kind: BagKind) {
  const screen = inject(screenKey)!
  const bag = shallowRef<Bag>()

  const read = latest(async (id: Numeric | undefined) => id ? kind.read(id) : undefined)
  const load = async () => void (bag.value = await read($token() ? shopId() : undefined))

  const changes = useCartChanges(load, kind.calls)
  const cartList = computed(() => changes.applyTo(bag.value?.lines ?? []))
  const cartNum = computed(() => cartList.value.reduce((total, { number }) => total + (Number(number) || 0), 0))
  const cartPrice = computed(() => bagTotal(cartList.value))

  /** The wanted quantity of each spec whose first piece is still being added. */
  const pendingNumbers = ref(new Map<string, number>())
  let pendingAdds: Promise<unknown> = Promise.resolve()

  const lineOf = (specId: Numeric) => cartList.value.find(({ id }) => sameId(id, specId))
  const numberOf = (specId: Numeric) => pendingNumbers.value.get(`${specId}`) ?? Number(lineOf(specId)?.number ?? 0)

  function change(specId: Numeric, number: number) {
    const line = lineOf(specId)
    if (!line || Number(line.number) === number)
      return
    if (number)
      changes.change(line.cartId, number)
    else
      changes.remove(line.cartId)
  }

  async function addFirst(specId: Numeric, addOne: () => Promise<unknown>) {
    const key = `${specId}`
    pendingNumbers.value.set(key, 1)
    try {
      // A pending removal of the same goods must end first.
      await changes.waitUntilSent()
      await addOne().finally(load)
    }
    catch (reason) {
      pendingNumbers.value.delete(key)
      throw reason
    }
    const number = pendingNumbers.value.get(key)!
    pendingNumbers.value.delete(key)
    change(specId, number)
  }

  /** Sets the quantity of a spec. `addOne` adds the first piece if the spec isn't in the bag yet. */
  function setNumber(specId: Numeric, number: number, addOne: () => Promise<unknown>) {
    if (pendingNumbers.value.has(`${specId}`))
      pendingNumbers.value.set(`${specId}`, number)
    else if (lineOf(specId))
      change(specId, number)
    else
      pendingAdds = Promise.allSettled([pendingAdds, addFirst(specId, addOne)])
  }

  /** Also removes goods that are still being added. */
  const clear = oneAtATime(async () => {
    await pendingAdds
    await changes.waitUntilSent()
    const ids = cartList.value.map(({ cartId }) => cartId)
    await (ids.length ? kind.calls.remove(ids).finally(load) : load())
  })

  const buyGoodsLoading = ref(false)
  onHide(() => buyGoodsLoading.value = false)

  /** Opens the checkout with the lines that the server holds after all pending changes. */
  async function buyGoods() {
    if (buyGoodsLoading.value || (shopId() && !$checkLogin()))
      return
    buyGoodsLoading.value = true
    showLoading()
    try {
      await pendingAdds
      if (!await changes.waitUntilSent())
        return
      await load()
    }
    finally {
      hideLoading()
      buyGoodsLoading.value = false
    }
    if (!screen.shown)
      return
    if (!bag.value?.lines.length)
      return toast('购物袋还没有商品哦')
    // Ignores further taps until the checkout covers the screen.
    buyGoodsLoading.value = true
    bag.value.checkOut()
  }

  return { cartList, cartNum, cartPrice, changes, load, numberOf, setNumber, clear, buyGoods, buyGoodsLoading }
}
