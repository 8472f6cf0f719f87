import type { Account, Price, PricedKind } from './checkoutKind'
import type { Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import { computed, ref, shallowRef, watch } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from '@/kit/loading/latest'

/** The accounts that can pay a part of most orders. */
export const ACCOUNTS: Account[] = [
  { title: '用消费金', alertText: '消费金', type: 30 },
  { title: '使用余额', alertText: '余额', type: 40 },
]

const deliveryTypeOf = (choice?: object) => choice && 'deliveryType' in choice ? choice.deliveryType : undefined

/**
 * The price of the current choice, and how much of it the buyer's accounts pay. `kind.price` asks the server for it, and
 * only the latest request counts.
 */
export function usePricing<Choice extends object, KindPrice extends Price>(kind: PricedKind<Choice, KindPrice>) {
  const choice = computed(kind.choice)
  const priced = shallowRef<{ choice: Choice, price: KindPrice }>()
  /** The old price stays until the new one is loaded, except after a switch between pickup and delivery. Without an address, there is none. */
  const price = computed(() => choice.value && deliveryTypeOf(priced.value?.choice) === deliveryTypeOf(choice.value) ? priced.value?.price : undefined)

  /** The amounts that the buyer has changed, by the index of the account. */
  const changedAmounts = ref<Numeric[]>([])
  /** Restored if a new price fails to load. Stays empty if the server's amounts replace the buyer's. */
  let acceptedAmounts: Numeric[] = []
  const dePrices = computed<Deduction[]>(() => (kind.accounts ?? ACCOUNTS).map((account, index) => {
    const { used = 0, balance = 0 } = priced.value?.price.accounts?.[index] ?? {}
    return { ...account, price: changedAmounts.value[index] ?? (kind.keepsChosenAmounts ? 0 : used), totalPrice: balance }
  }))

  const loadPrice = latest(kind.price)
  const isLoading = loadPrice.busy
  /** The price shown belongs to another choice, and no new one is loading. */
  const isStale = computed(() => !isLoading.value && !!choice.value && priced.value?.choice !== choice.value)

  async function getOrderPrice() {
    const requestedChoice = choice.value
    if (!requestedChoice)
      return
    try {
      priced.value = { choice: requestedChoice, price: await loadPrice(requestedChoice, dePrices.value) }
      if (kind.keepsChosenAmounts)
        acceptedAmounts = changedAmounts.value
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      $throw(reason)
    }
    changedAmounts.value = [...acceptedAmounts]
  }
  watch(choice, getOrderPrice, { immediate: true })
  // The price may have failed to load because the session had expired.
  onShow(() => isStale.value && getOrderPrice())

  return {
    choice,
    price,
    dePrices,
    isLoading,
    isStale,
    getOrderPrice,
    setDePrices({ price, ind }: { price: number, ind: number }) {
      changedAmounts.value[ind] = price
      return getOrderPrice()
    },
    resetPrice() {
      loadPrice.cancel()
      priced.value = undefined
      changedAmounts.value = acceptedAmounts = []
    },
  }
}
