import type { Account, Price, PricedKind } from './checkoutKind'
import type { Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/user'
import { computed, ref, shallowRef, watch } from 'vue'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from '@/kit/loading/latest'

/** As most orders call them. */
export const ACCOUNTS: Account[] = [
  { title: '用消费金', alertText: '消费金', type: 30 },
  { title: '使用余额', alertText: '余额', type: 40 },
]

const delivery = (choice?: object) => choice && 'deliveryType' in choice ? choice.deliveryType : undefined

/** The price of what is chosen, and how much of it the buyer's own accounts pay. The newest question counts. */
export function usePricing<Choice extends object, Found extends Price>(kind: PricedKind<Choice, Found>) {
  const choice = computed(kind.choice)
  const priced = shallowRef<{ choice: Choice, price: Found }>()
  /** That of an earlier choice stays in sight until the new one is there; but bringing goods says nothing about fetching them. */
  const price = computed(() => delivery(priced.value?.choice) === delivery(choice.value) ? priced.value?.price : undefined)

  /** Amounts that the buyer has changed, until the server's figures take their place. */
  const wishes = ref<Numeric[]>([])
  let kept: Numeric[] = []
  const dePrices = computed<Deduction[]>(() => (kind.accounts ?? ACCOUNTS).map((account, index) => {
    const { used = 0, balance = 0 } = priced.value?.price.accounts?.[index] ?? {}
    return { ...account, price: wishes.value[index] ?? (kind.keepsChosenAmounts ? 0 : used), totalPrice: balance }
  }))

  const ask = latest(kind.price)
  const isLoading = ask.busy
  /** What shows isn't the price of the present choices, and nobody is asking for that. */
  const isStale = computed(() => !isLoading.value && !!choice.value && priced.value?.choice !== choice.value)

  async function getOrderPrice() {
    const asked = choice.value
    if (!asked)
      return
    try {
      const price = await ask(asked, dePrices.value)
      priced.value = { choice: asked, price }
      if (kind.keepsChosenAmounts)
        kept = wishes.value
    }
    catch (reason) {
      if (reason === REPLACED)
        return
      $throw(reason)
    }
    wishes.value = [...kept]
  }
  watch(choice, getOrderPrice, { immediate: true })
  // As after signing in again.
  onShow(() => isStale.value && getOrderPrice())

  return {
    choice,
    price,
    dePrices,
    isLoading,
    isStale,
    getOrderPrice,
    setDePrices({ price, ind }: { price: number, ind: number }) {
      wishes.value[ind] = price
      return getOrderPrice()
    },
    /** Something that all amounts depend on has gone: none of them stands any longer. */
    resetPrice() {
      ask.drop()
      priced.value = undefined
      wishes.value = kept = []
    },
  }
}
