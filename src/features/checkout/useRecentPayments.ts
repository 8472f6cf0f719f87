import type { CashierOptions } from './cashierOrder'
import { defineStore } from 'pinia'
import { money } from '@/app/money'
import { storedRef } from '@/store/user'

/** The server knows of a payment after this time in ms. */
const RECENT = 120_000
/** A payment app needs at most this time in ms. */
const LONGEST_PAYMENT = 600_000
const openedAt = Date.now()

/** `orderKey`, or else `orderParams`, identifies the order. */
type Payment = Pick<CashierOptions, 'price' | 'orderKey' | 'isNew' | 'isListed' | 'isSplit'> & { orderParams?: object }

/** Undefined for a new order without `orderKey`, because the order lists identify it by other fields. */
const keyOf = ({ orderParams = {}, orderKey, isNew }: Payment) => isNew && !orderKey ? undefined : JSON.stringify(orderKey ?? orderParams)

interface Paid extends Pick<Payment, 'price' | 'isSplit'> { key?: string, time: number, /** The payment app hasn't answered yet. */ isRunning: boolean }

/** A payment that was running when the phone ended the app may have succeeded just before the app opened again. */
const endOf = ({ time, isRunning }: Paid) => isRunning && openedAt - time <= LONGEST_PAYMENT ? Math.max(time, openedAt) : time
const isRecent = (paid: Paid) => Date.now() - endOf(paid) <= RECENT

/** The server may learn of a payment later than this phone. Until then, the order looks unpaid there. */
export const useRecentPayments = defineStore('recentPayments', () => {
  /** Stored on the phone, because it may end the app while the payment app is open. */
  const payments = storedRef<Paid[]>('VLM_RECENT_PAYMENTS', () => [])

  /** For an order from a list, payments without a key are compared by their amounts. */
  function hintFor(payment: Payment) {
    if (payment.isNew)
      return
    const cost = money(payment.price)
    const hasMatchingAmount = ({ price, isSplit }: Paid) => isSplit ? cost.moreThan(0) && !cost.moreThan(price) : cost.equals(price)
    const recent = payments.value.filter(isRecent)
    const found = recent.findLast(({ key }) => key && key === keyOf(payment)) ?? recent.findLast(paid => payment.isListed && !paid.key && hasMatchingAmount(paid))
    if (!found)
      return
    const { key, price, isSplit, isRunning } = found
    if (key)
      return isRunning ? `刚才发起的¥${price}支付还没有结果，可能稍后成功。` : `刚才已支付成功¥${price}，结果可能稍后才显示。`
    return `${isRunning ? `刚才有一笔¥${price}的支付还没有结果` : `刚才支付成功了一笔¥${price}的订单`}，可能${isSplit ? '包含' : '就是'}这一单。`
  }

  /** Remembers a payment while the payment app is open, and again after a success. */
  async function trackPayment<Result extends { state: boolean }>(payment: Payment, result: Promise<Result>) {
    const { price, isSplit } = payment
    const tracked: Paid = { price, isSplit, key: keyOf(payment), time: Date.now(), isRunning: true }
    payments.value = [...payments.value.filter(isRecent), tracked]
    const { state } = await result
    // A failed payment no longer counts as recent.
    Object.assign(tracked, { time: state ? Date.now() : 0, isRunning: false })
    payments.value = payments.value.filter(isRecent)
    return result
  }

  return {
    payments,
    trackPayment,
    /** Tells the user of a recent or running payment that may be for this order from a list. */
    recentPaymentHint: (payment: Payment) => hintFor({ ...payment, isListed: true }),
    /** Call it before every payment. False: the order may be paid already or soon, and the user doesn't want to pay again. */
    async confirmRepeatedPayment(payment: Payment) {
      const hint = hintFor(payment)
      return !hint || $toolTipBox({ content: `${hint}是否再支付一次？`, cancelVal: '不再支付', confirmVal: '再次支付' }).then(() => true, () => false)
    },
  }
})
