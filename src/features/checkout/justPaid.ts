import type { Numeric } from '@/records/user'
import { defineStore } from 'pinia'
import { money } from '@/app/money'
import { personal } from '@/store/user'

const A_MOMENT = 120_000

interface Payment {
  price: Numeric
  /** By what the server knows what is paid. */
  orderParams?: object
  /** Ordered only now: nobody has paid it yet. */
  isNew?: boolean
}

/** A new order goes by another name here than in the lists, where it is found later. */
const nameOf = ({ orderParams = {}, isNew }: Payment) => isNew ? undefined : JSON.stringify(orderParams)

/** The server may hear of a payment later than this phone: until then, what was paid still looks unpaid. */
export const useJustPaid = defineStore('justPaid', () => {
  const last = personal<{ price: Numeric, name?: string, time: number } | undefined>(() => undefined)
  return {
    last,
    note: (payment: Payment) => void (last.value = { price: payment.price, name: nameOf(payment), time: Date.now() }),
    /** Whether this may be what was paid a moment ago: as much, and not known to be something else. */
    mayBePaid(payment: Payment) {
      if (!last.value || payment.isNew || Date.now() - last.value.time > A_MOMENT)
        return false
      const { price, name } = last.value
      return money(payment.price).equals(price) && (!name || name === nameOf(payment))
    },
  }
})
