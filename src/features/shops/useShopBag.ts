import type { Bag, BagKind } from './bags'
import type { CartLine } from '@/records/checkout'
import type { Numeric } from '@/records/user'
import { computed, inject, ref, shallowRef } from 'vue'
import { sameId } from '@/app/api/readers'
import { money, sum } from '@/app/money'
import { useCartChanges } from '@/features/checkout/useCartChanges'
import { latest } from '@/kit/loading/latest'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { hideLoading, showLoading, toast } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'

/** A fraction of a cent counts as a whole one. */
export const bagTotal = (lines: Pick<CartLine, 'price' | 'number'>[]) => sum(lines.map(({ price, number }) => money(price).times(number))).ceil().number

export type ShopBag = ReturnType<typeof useShopBag>

/** What a person has laid aside in one shop. Strangers have nothing. */
export function useShopBag(shopId: () => Numeric | undefined, kind: BagKind) {
  const screen = inject(screenKey)!
  const bag = shallowRef<Bag>()

  const read = latest(async (id: Numeric | undefined) => id ? kind.read(id) : undefined)
  const load = async () => void (bag.value = await read($token() ? shopId() : undefined))

  const changes = useCartChanges(load, kind.calls)
  const cartList = computed(() => changes.applyTo(bag.value?.lines ?? []))
  const cartNum = computed(() => cartList.value.reduce((total, { number }) => total + Number(number), 0))
  const cartPrice = computed(() => bagTotal(cartList.value))

  /** Of specs that are on their way into the bag: how many there should be by now. */
  const coming = ref(new Map<string, number>())
  let arrival: Promise<unknown> = Promise.resolve()

  const lineOf = (specId: Numeric) => cartList.value.find(({ id }) => sameId(id, specId))
  const numberOf = (specId: Numeric) => coming.value.get(`${specId}`) ?? Number(lineOf(specId)?.number ?? 0)

  function change(specId: Numeric, number: number) {
    const line = lineOf(specId)
    if (!line || Number(line.number) === number)
      return
    if (number)
      changes.change(line.cartId, number)
    else
      changes.remove(line.cartId)
  }

  async function bring(specId: Numeric, addOne: () => Promise<unknown>) {
    const key = `${specId}`
    coming.value.set(key, 1)
    try {
      // The same goods may just be on their way out.
      await changes.waitUntilSent()
      await addOne().finally(load)
    }
    catch (reason) {
      coming.value.delete(key)
      throw reason
    }
    const number = coming.value.get(key)!
    coming.value.delete(key)
    change(specId, number)
  }

  /** So many of a spec, from the shelf. What isn't in the bag yet gets there by `addOne`. */
  function put(specId: Numeric, number: number, addOne: () => Promise<unknown>) {
    if (coming.value.has(`${specId}`))
      coming.value.set(`${specId}`, number)
    else if (lineOf(specId))
      change(specId, number)
    else
      arrival = Promise.allSettled([arrival, bring(specId, addOne)])
  }

  /** What is on its way into the bag goes, too. */
  const clear = oneAtATime(async () => {
    await arrival
    await changes.waitUntilSent()
    const ids = cartList.value.map(({ cartId }) => cartId)
    await (ids.length ? kind.calls.remove(ids).finally(load) : load())
  })

  const buyGoodsLoading = ref(false)
  onHide(() => buyGoodsLoading.value = false)

  /** Leads the whole bag to its checkout, as the server holds it by then. */
  async function buyGoods() {
    if (buyGoodsLoading.value || (shopId() && !$checkLogin()))
      return
    buyGoodsLoading.value = true
    showLoading()
    try {
      await arrival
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
    // Until the checkout covers the screen.
    buyGoodsLoading.value = true
    bag.value.checkOut()
  }

  return { cartList, cartNum, cartPrice, changes, load, numberOf, put, clear, buyGoods, buyGoodsLoading }
}
