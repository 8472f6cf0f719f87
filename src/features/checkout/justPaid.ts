import type { CashierOrder } from './cashierOrder'
import type { Numeric } from '@/records/user'
import { defineStore } from 'pinia'
import { money } from '@/app/money'
import { personal } from '@/store/user'

const A_MOMENT = 120_000

/** `orderParams` or `about` is what the server knows it by. */
type Payment = Pick<CashierOrder, 'price' | 'orderParams' | 'about' | 'isNew' | 'isSplit'>

/** A new order goes by another name here than in the lists, where it is found later. */
const nameOf = ({ orderParams = {}, about = orderParams, isNew }: Payment) => isNew ? undefined : JSON.stringify(about)

/** The server may hear of a payment later than this phone: until then, what was paid still looks unpaid. */
export const useJustPaid = defineStore('justPaid', () => {
  const last = personal<{ price: Numeric, isSplit?: boolean, name?: string, time: number } | undefined>(() => undefined)

  /** How much was paid a moment ago for what may be the same: it is known to be, or costs as much, or may be a part of it. */
  function paidBefore(payment: Payment) {
    if (!last.value || payment.isNew || Date.now() - last.value.time > A_MOMENT)
      return
    const { price, isSplit, name } = last.value
    const cost = money(payment.price)
    const mayBe = isSplit ? cost.moreThan(0) && !cost.moreThan(price) : cost.equals(price)
    return (name ? name === nameOf(payment) : mayBe) ? price : undefined
  }

  return {
    last,
    note: (payment: Payment) => void (last.value = { price: payment.price, isSplit: payment.isSplit, name: nameOf(payment), time: Date.now() }),
    paidBefore,
    /** To be asked before anything is paid, at the cashier or without one. False: the person would rather look whether it was the same. */
    async isMeant(payment: Payment) {
      const price = paidBefore(payment)
      const content = `刚才已支付成功¥${price}，订单状态可能稍后才更新。是否再支付一次？`
      return !price || $toolTipBox({ content, cancelVal: '不再支付', confirmVal: '再次支付' }).then(() => true, () => false)
    },
  }
})
