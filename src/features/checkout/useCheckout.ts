import type { CashierOrder } from './cashierOrder'
import type { CheckoutKind, PlacedOrder, Price } from './checkoutKind'
import { inject, ref, watch } from 'vue'
import { findEndpoint } from '@/app/api/findEndpoint'
import { UNANSWERED } from '@/app/api/http'
import { $throw } from '@/app/errors'
import { registerUnsavedWork } from '@/app/unsaved'
import { markUnanswered, sendOnce } from '@/kit/saving/sendOnce'
import { toastBriefly } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'
import { showOrders } from './showOrders'
import { usePricing } from './usePricing'
import { useRecentPayments } from './useRecentPayments'
import { verifyBeforeOrder } from './verifyBeforeOrder'

const NO_ADDRESS = '请先选择地址'

export type Checkout = ReturnType<typeof useCheckout>

/**
 * Choose, see the price, pay. What is ordered is what was shown: an order is placed only while the last price
 * is the answer to exactly the present choices, and still the same when it is asked once more. And it is placed
 * once, though its answer come late or never.
 */
export function useCheckout<Choice extends object, Found extends Price>(kind: CheckoutKind<Choice, Found>) {
  const { backPage, orderList, onPaidWithoutCash = '支付成功' } = kind
  const isUnlisted = !orderList
  const { route } = inject(screenKey)!
  const pricing = usePricing(kind)
  const { choice, price, dePrices, isLoading, isStale, getOrderPrice } = pricing
  const { isAllAsShown, costsTheSame } = verifyBeforeOrder(kind, pricing)
  const { confirmRepeatedPayment } = useRecentPayments()
  const remark = ref('')
  /** From the tap until no order could be placed; for good once there is one, since every way leads on from here. */
  const isLocked = ref(false)

  // Whoever has to sign in again on the way comes back to what they have chosen.
  registerUnsavedWork(() => true)

  const isClosed = useIsClosed()
  let leaving: ReturnType<typeof setTimeout> | undefined
  let keptInMind: (() => void) | undefined
  /** Once: what is in doubt after that is another order. */
  function forgetOrder() {
    keptInMind?.()
    keptInMind = undefined
  }
  watch(isLocked, locked => locked || forgetOrder(), { flush: 'sync' })
  onUnload(() => {
    forgetOrder()
    clearTimeout(leaving)
  })
  const goBack = () => $backPage({ path: backPage })
  function leave(message: string) {
    toastBriefly(message)
    leaving = setTimeout(goBack, 1000)
  }

  function mustWait() {
    if (isLoading.value)
      toastBriefly('金额计算中，请稍后')
    return isLoading.value
  }

  /** Tells of an order, and where it is: here, or wherever the buyer has gone meanwhile. */
  async function tell(content: string, title?: string) {
    const question = isUnlisted ? { delCancel: true } : { cancelVal: isClosed() ? '知道了' : '返回', confirmVal: '查看' }
    const looks = await $toolTipBox({ title, content, ...question, stays: true }).then(() => !isUnlisted, () => false)
    if (looks)
      showOrders(orderList)
    else if (!isClosed())
      goBack()
  }

  /** True to order again; whoever looks first is on the way there, and any other answer leaves all as it is. */
  async function ordersAgain() {
    if (isClosed())
      return false
    const content = '上次提交没有收到答复，订单可能已经生成。请先查看，以免重复下单'
    const types = await $toolTipBox({ content, cancelVal: '重新提交', confirmVal: '查看订单' }).then(({ types }) => types, ({ types }) => types)
    if (types === 'confirm')
      isUnlisted ? goBack() : showOrders(orderList)
    return types === 'cancel'
  }

  /** Also settles what costs no cash; whether that is paid remains undefined where no answer came. */
  async function place(create: () => Promise<PlacedOrder | undefined>) {
    if (isClosed() || !await isAllAsShown().catch(() => false))
      return
    const order = await create()
    if (!order) {
      isUnlisted || isClosed() ? toastBriefly('订单返回有误') : leave('订单返回有误')
      return Promise.reject(UNANSWERED)
    }
    const { needPay, showsCashier, orderApi, payWayKeyName, freePayCode, orderParams } = order
    if (needPay || (showsCashier && !isClosed()))
      return isUnlisted && isClosed() ? undefined : { order, isPaid: false }
    if (!await confirmRepeatedPayment({ ...order, isNew: !order.isPaidFirst }))
      return
    const payment = freePayCode ? findEndpoint(orderApi)!.http({ [payWayKeyName]: freePayCode, ...orderParams }) : Promise.resolve()
    const isPaid = await payment.then(() => true, reason => isUnlisted ? Promise.reject(reason) : reason === UNANSWERED ? undefined : false)
    return { order, isPaid }
  }

  /** `cashier` takes the cash that is due. */
  async function submit(cashier: (order: CashierOrder) => void) {
    const chosen = choice.value
    if (isLocked.value)
      return
    const validationError = kind.validationError?.()
    if (validationError || !chosen)
      return toastBriefly(validationError || NO_ADDRESS)
    if (mustWait())
      return
    if (isStale.value)
      return getOrderPrice()

    isLocked.value = true
    const order = { dePrices: dePrices.value, remark: remark.value }
    const shown = price.value!
    const itemIds = kind.itemIds().map(id => `${route}/${id}`)
    function takeCash(order: PlacedOrder) {
      // The phone may close the app behind the payment app: it opens again with this checkout, as if nothing had been ordered.
      keptInMind = markUnanswered(itemIds)
      cashier({ ...order, backPage, orderList, closeBtnAlert: !isUnlisted, isNew: !order.isPaidFirst, confirmAmountUnchanged: order.isPaidFirst && costsTheSame })
    }
    try {
      const placed = await sendOnce(itemIds, () => place(() => kind.create(chosen, order, shown)), ordersAgain)
      if (!placed)
        isLocked.value = false
      else if (placed.isPaid === undefined)
        await tell('已下单，但没有收到支付结果，请查看订单')
      else if (isClosed())
        void tell(placed.isPaid ? '刚才提交的订单已支付成功' : '刚才提交的订单已生成，可在我的待支付中查看')
      else if (placed.order.needPay || placed.order.showsCashier)
        takeCash(placed.order)
      else if (!placed.isPaid)
        await tell('已下单，可在我的待支付中查看', '支付错误')
      else if (typeof onPaidWithoutCash === 'string')
        leave(onPaidWithoutCash)
      else
        onPaidWithoutCash()
    }
    catch (reason) {
      isLocked.value = !!leaving
      $throw(reason)
    }
  }

  return {
    ...pricing,
    remark,
    isLocked,
    /** What an amount reads as long as nobody knows where the goods go. */
    withAddress: (amount: string) => choice.value ? amount : NO_ADDRESS,
    /** Before anything is changed that the price depends on: true, and said so, while that must wait. */
    mustWaitForPrice: () => !!kind.locksWhilePricing && mustWait(),
    submit,
  }
}
