import type { Numeric } from '@/records/user'
import { defineStore } from 'pinia'
import { money } from '@/app/money'
import { personal } from '@/store/user'

const A_MOMENT = 120_000

/** The server may hear of a payment later than this phone: until then, what was paid still looks unpaid. */
export const useJustPaid = defineStore('justPaid', () => {
  const last = personal<{ price: Numeric, time: number } | undefined>(() => undefined)
  return {
    last,
    note: (price: Numeric) => void (last.value = { price, time: Date.now() }),
    /** Whether as much was paid a moment ago. That may have been for the same order, whichever screen it was paid on. */
    isLike: (price: Numeric) => !!last.value && money(price).equals(last.value.price) && Date.now() - last.value.time < A_MOMENT,
  }
})
