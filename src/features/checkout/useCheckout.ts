import type { CashierOrder } from './cashierOrder'
import type { CheckoutKind, PlacedOrder, Price } from './checkoutKind'
import { inject, ref, watch } from 'vue'
import { findEndpoint } from '@/app/api/findEndpoint'
import { UNANSWERED } from '@/app/api/http'
import { sameId } from '@/app/api/readers'
import { $throw } from '@/app/errors'
import { money } from '@/app/money'
import { keepOpenForSignIn } from '@/app/unsaved'
import { markUnanswered, sendOnce } from '@/kit/saving/sendOnce'
import { toastBriefly } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'
import { showOrders } from './showOrders'
import { usePricing } from './usePricing'
import { useRecentPayments } from './useRecentPayments'
import { verifyBeforeOrder } from './verifyBeforeOrder'

const NO_ADDRESS = '请先选择地址'

/** What can become of a new order. An unpaid one is paid at the cashier; the others need no cash. */
type Outcome = 'unpaid' | 'paid' | 'refused' | 'unanswered'

/** The messages for a buyer who is still at the checkout (`here`), and for one who has left. Without a message, the checkout goes on. */
const MESSAGES: Record<Outcome | 'unlisted', { title?: string, here?: string, left: string }> = {
  unpaid: { left: '刚才提交的订单已生成，可在我的待支付中查看' },
  // No list shows this unpaid order, but it holds the deducted balance until it expires.
  unlisted: { left: '刚才提交的订单还没有支付，到期会自动取消，已抵扣的金额会退回' },
  paid: { left: '刚才提交的订单已支付成功' },
  refused: { title: '支付错误', here: '已下单，可在我的待支付中查看', left: '刚才提交的订单已生成，可在我的待支付中查看' },
  unanswered: { here: '已下单，但没有收到支付结果，请查看订单', left: '已下单，但没有收到支付结果，请查看订单' },
}

interface Placed {
  order: PlacedOrder
  outcome: Outcome
  /** Why the server refused the payment. */
  refusal?: string
  /** A dialog about the refusal has sent the buyer to another screen, such as the login. */
  isAway?: boolean
}

export type Checkout = ReturnType<typeof useCheckout>

/**
 * The choice, the price and the payment of an order. An order is placed only at the price shown, which is checked once
 * more after the tap. It is placed only once, even if the reply is late or lost.
 */
export function useCheckout<Choice extends object, KindPrice extends Price>(kind: CheckoutKind<Choice, KindPrice>) {
  const { backPage, orderList, onPaidWithoutCash = '支付成功' } = kind
  const hasList = !!orderList
  const { route } = inject(screenKey)!
  const pricing = usePricing(kind)
  const { choice, price, dePrices, isLoading, isStale, getOrderPrice } = pricing
  const { confirmRepeatedPayment, recentPaymentHint } = useRecentPayments()
  const remark = ref('')
  /** Blocks a second order until the first one fails or its cashier is closed. */
  const isLocked = ref(false)

  keepOpenForSignIn()

  const isClosed = useIsClosed()
  let leaveTimer: ReturnType<typeof setTimeout> | undefined
  /** Removes the mark that `openCashier` has set. */
  let clearUnanswered: (() => void) | undefined
  function clearPaymentMark() {
    clearUnanswered?.()
    clearUnanswered = undefined
  }
  watch(isLocked, locked => locked || clearPaymentMark(), { flush: 'sync' })
  /** Runs when the buyer closes the checkout. `openCashier` sets it for an order that no list shows. */
  let reportUnlisted = () => {}
  /** Runs when the buyer returns to the checkout or closes it. */
  let resume = () => {}
  onShow(() => resume())
  onUnload(() => {
    resume()
    clearPaymentMark()
    clearTimeout(leaveTimer)
    reportUnlisted()
  })
  const goBack = () => $backPage({ path: backPage })
  function leave(message: string) {
    toastBriefly(message)
    leaveTimer = setTimeout(goBack, 1000)
  }

  function warnIfPriceLoading() {
    if (isLoading.value)
      toastBriefly('金额计算中，请稍后')
    return isLoading.value
  }

  /** Shows a message about an order and opens its list on request, even if the buyer has left the checkout. */
  async function showOrderMessage(content: string, title?: string) {
    const question = hasList ? { cancelVal: isClosed() ? '知道了' : '返回', confirmVal: '查看' } : { delCancel: true }
    const opensList = await $toolTipBox({ title, content, ...question, stays: true }).then(() => hasList, () => false)
    if (opensList)
      showOrders(orderList)
    else if (!isClosed())
      goBack()
  }

  /** After a lost reply: asks whether to order again or to open the list of orders. True: order again. */
  async function confirmSecondOrder() {
    if (isClosed())
      return false
    const content = '上次提交没有收到答复，订单可能已经生成。请先查看，以免重复下单'
    const types = await $toolTipBox({ content, cancelVal: '重新提交', confirmVal: hasList ? '查看订单' : '返回查看' }).then(({ types }) => types, ({ types }) => types)
    if (types === 'confirm')
      hasList ? showOrders(orderList) : goBack()
    return types === 'cancel'
  }

  /** Creates the order and pays it if no cash is due. */
  async function placeOrder(confirmOrder: () => Promise<boolean>, create: () => Promise<PlacedOrder | undefined>): Promise<Placed | undefined> {
    if (isClosed() || !await confirmOrder().catch(() => false))
      return
    const order = await create()
    if (!order) {
      hasList && !isClosed() ? leave('订单返回有误') : toastBriefly('订单返回有误')
      return Promise.reject(UNANSWERED)
    }
    const { needPay, showsCashier, isPaidFirst, orderApi, payWayKeyName, freePayCode, orderParams } = order
    if (needPay || (showsCashier && !isClosed()))
      return isPaidFirst && isClosed() ? undefined : { order, outcome: 'unpaid' }
    if (!await confirmRepeatedPayment({ ...order, isNew: !isPaidFirst }))
      return
    let refusal: string | undefined
    try {
      if (freePayCode)
        await findEndpoint(orderApi)!.http({ [payWayKeyName]: freePayCode, ...orderParams }, hasList ? message => refusal = message : undefined)
    }
    catch (reason) {
      return hasList ? { order, outcome: reason === UNANSWERED ? 'unanswered' : 'refused', refusal, isAway: reason === 'sure' } : Promise.reject(reason)
    }
    return { order, outcome: 'paid' }
  }

  /** `cashier` opens the cashier. */
  async function submit(cashier: (order: CashierOrder) => void) {
    const currentChoice = choice.value
    if (isLocked.value)
      return
    const validationError = kind.validationError?.()
    if (validationError || !currentChoice)
      return toastBriefly(validationError || NO_ADDRESS)
    if (warnIfPriceLoading())
      return
    if (isStale.value)
      return getOrderPrice()

    isLocked.value = true
    reportUnlisted = () => {}
    const order = { dePrices: dePrices.value, remark: remark.value }
    const priceShown = price.value!
    const confirmAllUnchanged = verifyBeforeOrder(kind, pricing)
    const buyerId = $userInfo().id
    const isSameBuyer = () => sameId($userInfo().id, buyerId)
    const itemIds = kind.itemIds().map(id => `${route}/${id}`)
    const orderKey = kind.isBoughtOnce && { itemIds }
    const confirmOrder = async () => await confirmAllUnchanged() && (!orderKey || confirmRepeatedPayment({ price: priceShown.cash!, orderKey }))
    function openCashier(order: PlacedOrder) {
      // The phone may end the app while the payment app is open. Then this checkout opens again and must warn of a second order.
      clearUnanswered = markUnanswered(itemIds)
      const payment = { ...order, ...orderKey && { orderKey } }
      if (!hasList && !order.isPaidFirst && money(priceShown.deducted).moreThan(0)) {
        reportUnlisted = () => {
          if (isSameBuyer() && !recentPaymentHint(payment))
            void showOrderMessage(MESSAGES.unlisted.left)
        }
      }
      cashier({ ...payment, backPage, orderList, closeBtnAlert: hasList, isNew: !order.isPaidFirst, confirmAmountUnchanged: order.isPaidFirst && confirmAllUnchanged })
    }
    try {
      const placed = await sendOnce(itemIds, () => placeOrder(confirmOrder, () => kind.create(currentChoice, order, priceShown)), confirmSecondOrder)
      if (!placed)
        return void (isLocked.value = false)
      if (placed.isAway && !isClosed()) {
        await new Promise<void>(done => resume = done)
        // The buyer has signed out, or another user has signed in.
        if (!isSameBuyer())
          return void (isLocked.value = false)
      }
      const { title, here, left } = MESSAGES[placed.outcome === 'unpaid' && !hasList ? 'unlisted' : placed.outcome]
      const message = isClosed() ? left : here
      if (message)
        await showOrderMessage([placed.refusal, message].filter(Boolean).join('\n'), title)
      else if (placed.outcome === 'unpaid')
        openCashier(placed.order)
      else if (typeof onPaidWithoutCash === 'string')
        leave(onPaidWithoutCash)
      else
        onPaidWithoutCash()
    }
    catch (reason) {
      isLocked.value = !!leaveTimer
      if (reason === UNANSWERED && isClosed() && isSameBuyer())
        void showOrderMessage('刚才提交的订单没有收到答复，可能已经成功，请核实')
      $throw(reason)
    }
  }

  return {
    ...pricing,
    remark,
    isLocked,
    /** The amount, or a hint while the address is missing. */
    amountOrAddressHint: (amount: string) => choice.value ? amount : NO_ADDRESS,
    /** Call it before changing a choice. True: the price is loading, and the buyer was told to wait. `needsPrice`: the choice depends on a price. */
    mustWaitForPrice: (needsPrice = false) => (!!kind.locksWhilePricing || (needsPrice && !price.value)) && warnIfPriceLoading(),
    submit,
  }
}
