import type { Ref } from 'vue'
import type { DialogOptions } from '@/app/dialogs'
import type { CashierOptions, CashierOrder, PaymentCall } from '@/features/checkout/cashierOrder'
import type { Numeric } from '@/records/common'
import { changeCount } from '@/app/api/http'
import { useRecentPayments } from '@/features/checkout/useRecentPayments'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { warnIfUnanswered } from '@/kit/saving/warnIfUnanswered'
import { toast, toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'
import { notifyOrdersChanged } from './onNewOrders'

/** The payment of an order. After paying on the order detail, the app opens `backPage`, by default the mine tab. */
export type OrderPayment = PaymentCall & Pick<CashierOptions, 'price' | 'orderKey' | 'payWayKeyName' | 'payParamsKeyName' | 'backPage'>

type Question = string | DialogOptions

export type OrderAction<Order> = { name: string } & (
  | { pay: (order: Order) => OrderPayment }
  /** Changes the order on the server, after the question if there is one. False: the user has cancelled. */
  | {
    change: (order: Order) => Promise<unknown>
    question?: Question | ((order: Order) => Promise<Question>)
    /** The toast text in a list. */
    done?: string
    /** The order no longer exists, so its detail closes. */
    removes?: true
  }
  /** Opens another screen, or shows a message. True: the order was changed there. */
  | { open: (order: Order, showMessage: (message: string) => unknown) => unknown }
)

export const joinNames = (actions: OrderAction<any>[]) => actions.map(({ name }) => name).join()
export const canBePaid = (actions: OrderAction<any>[]) => actions.some(action => 'pay' in action)
export const paymentIn = <Order>(actions: OrderAction<Order>[], order: Order) => actions.find(action => 'pay' in action)?.pay(order)

interface Options<Order> {
  /** After a payment, a detail closes and a list stays open. */
  place: 'list' | 'detail'
  cashier: Readonly<Ref<{ init: (payment: CashierOrder) => void } | null>>
  /** The payment of an unpaid order. */
  paymentOf?: (order: Order) => OrderPayment | undefined
  reload: () => Promise<unknown>
  /** A toast text or a function after each change, instead of the action's `done`. */
  done?: string | ((action: OrderAction<Order>) => unknown)
}

type Change<Order> = Extract<OrderAction<Order>, { change: unknown }>

const askToConfirm = (question: Question) => $toolTipBox(typeof question === 'string' ? { content: question } : question).then(() => true, () => false)
/** Has no button "取消", which could be read as cancelling the refund. */
const inform = (content: string) => $toolTipBox({ content, delCancel: true }).catch(() => {})

/** Returns a function that runs the actions of orders, one at a time for each order. Its `isBusy(id)` is true meanwhile. */
export function useOrderActions<Order extends { id: Numeric }>({ place, cashier, paymentOf, reload, done }: Options<Order>) {
  const isList = place === 'list'
  const isClosed = useIsClosed()
  const { recentPaymentHint } = useRecentPayments()

  function openCashier(payment: OrderPayment) {
    cashier.value?.init({
      backPage: 'pages/tabbar/mine',
      payWayKeyName: 'payType',
      isListed: true,
      ...isList && { closeBtnAlert: false, theEndBack: false },
      ...payment,
    })
  }

  /** Asks before an order is cancelled that was just paid. The server may not know of the payment yet. */
  function questionIfPaid(name: string, order: Order) {
    const payment = paymentOf?.(order)
    const hint = payment && recentPaymentHint(payment)
    return hint && { content: `${hint}是否仍要${name}？`, cancelVal: '不取消', confirmVal: name }
  }

  /** False: the user has cancelled. */
  async function change({ name, question, change }: Change<Order>, order: Order) {
    const isStillHere = createScreenCheck()
    const message = questionIfPaid(name, order) || (typeof question === 'function' ? await question(order) : question)
    return isStillHere() && (!message || await askToConfirm(message)) && await warnIfUnanswered(change(order)) !== false
  }

  async function finish(action: Change<Order>) {
    if (!isClosed()) {
      if (typeof done === 'function')
        void done(action)
      else if (done ?? action.done)
        toast(done ?? action.done!, { duration: isList ? 1000 : undefined })
    }
    if (!action.removes || isList)
      await reload()
    else if (!isClosed())
      $backPage()
  }

  return oneAtATime(async (action: OrderAction<Order>, order: Order) => {
    const isStillHere = createScreenCheck()
    const changes = changeCount()
    let isChanged = false
    try {
      if ('pay' in action) {
        openCashier(action.pay(order))
      }
      else if ('open' in action) {
        if (await action.open(order, isList ? toastBriefly : inform) === true)
          await reload()
      }
      else {
        isChanged = await change(action, order)
        if (isChanged)
          await finish(action)
      }
    }
    finally {
      if ('change' in action && changeCount() !== changes) {
        if (!isChanged && !isClosed())
          void reload()
        if (!isStillHere())
          notifyOrdersChanged()
      }
    }
  }, (_, { id }) => id)
}
