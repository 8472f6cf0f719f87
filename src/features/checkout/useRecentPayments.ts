import type { CashierOrder } from './cashierOrder'
import { defineStore } from 'pinia'
import { money } from '@/app/money'
import { perUserRef } from '@/store/user'

const A_MOMENT = 120_000

/** `orderParams` or `about` is what the server knows it by. */
type Payment = Pick<CashierOrder, 'price' | 'orderParams' | 'orderKey' | 'isNew' | 'isSplit'>

/** A new order goes by another name here than in the lists, where it is found later. */
const nameOf = ({ orderParams = {}, orderKey = orderParams, isNew }: Payment) => isNew ? undefined : JSON.stringify(orderKey)

interface Paid extends Pick<Payment, 'price' | 'isSplit'> { name?: string, time: number }

/** The server may hear of a payment later than this phone: until then, what was paid still looks unpaid. */
export const useRecentPayments = defineStore('justPaid', () => {
  const payments = perUserRef<Paid[]>(() => [])

  /** How much was paid a moment ago for what may be the same: it is known to be, or costs as much, or may be a part of it. */
  function recentlyPaidAmount(payment: Payment) {
    if (payment.isNew)
      return
    const cost = money(payment.price)
    const mayBe = ({ price, isSplit }: Paid) => isSplit ? cost.moreThan(0) && !cost.moreThan(price) : cost.equals(price)
    const isSame = (paid: Paid) => paid.name ? paid.name === nameOf(payment) : mayBe(paid)
    return payments.value.find(paid => Date.now() - paid.time <= A_MOMENT && isSame(paid))?.price
  }

  return {
    payments,
    note: (payment: Payment) => void payments.value.push({ price: payment.price, isSplit: payment.isSplit, name: nameOf(payment), time: Date.now() }),
    recentlyPaidAmount,
    /** To be asked before anything is paid, at the cashier or without one. False: the person would rather look whether it was the same. */
    async confirmRepeatedPayment(payment: Payment) {
      const price = recentlyPaidAmount(payment)
      const content = `刚才已支付成功¥${price}，结果可能稍后才显示。是否再支付一次？`
      return !price || $toolTipBox({ content, cancelVal: '不再支付', confirmVal: '再次支付' }).then(() => true, () => false)
    },
  }
})
