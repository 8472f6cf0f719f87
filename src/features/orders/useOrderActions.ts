import type { Ref } from 'vue'
import type { DialogOptions } from '@/app/dialogs'
import type { CashierOrder } from '@/features/checkout/cashierOrder'
import type { Numeric } from '@/records/user'
import { changeCount, UNANSWERED } from '@/app/api/http'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toast, toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'
import { notifyOrdersChanged } from './onNewOrders'

/** What only the kind of an order knows of its payment. A detail goes back to the mine tab afterwards, unless that says otherwise. */
export type OrderPayment = Pick<CashierOrder, 'price' | 'orderApi' | 'orderParams' | 'payWayKeyName' | 'payParamsKeyName' | 'backPage'>

type Question = string | DialogOptions

/** A button of an order, and what a tap on it does. */
export type OrderAction<Order> = { name: string } & (
  /** Pays it at the cashier. */
  | { pay: (order: Order) => OrderPayment }
  /** Changes it on the server, after a question if there is one. False: the person has left all as it is. */
  | {
    change: (order: Order) => Promise<unknown>
    question?: Question | ((order: Order) => Promise<Question>)
    /** What a list says then; without it, what has changed speaks for itself. */
    done?: string
    /** Afterwards there is nothing left to look at. */
    removes?: true
  }
  /** Leads somewhere else, or tells why it doesn't. True: it has been changed there. */
  | { open: (order: Order, tell: (message: string) => unknown) => unknown }
)

export const joinNames = (actions: OrderAction<any>[]) => actions.map(({ name }) => name).join()
export const canBePaid = (actions: OrderAction<any>[]) => actions.some(action => 'pay' in action)

interface Options<Order> {
  /** A detail is left after paying, and asks first when its cashier is closed; a list stays. */
  place: 'list' | 'detail'
  cashier: Readonly<Ref<{ init: (payment: CashierOrder) => void } | null>>
  reload: () => Promise<unknown>
  /** Said after any change, in place of each action's own word. */
  done?: string | ((action: OrderAction<Order>) => unknown)
}

type Change<Order> = Extract<OrderAction<Order>, { change: unknown }>

const agrees = (question: Question) => $toolTipBox(typeof question === 'string' ? { content: question } : question).then(() => true, () => false)
/** There is nothing to choose: "取消" beside a refund would read as taking it back. */
const inform = (content: string) => $toolTipBox({ content, delCancel: true }).catch(() => {})

/** Carries out what a person does with an order, one thing at a time. Meanwhile `isBusy` is true of that order's id. */
export function useOrderActions<Order extends { id: Numeric }>({ place, cashier, reload, done }: Options<Order>) {
  const isList = place === 'list'
  const isClosed = useIsClosed()

  function openCashier(payment: OrderPayment) {
    cashier.value?.init({
      backPage: 'pages/tabbar/mine',
      payWayKeyName: 'payType',
      ...isList && { closeBtnAlert: false, theEndBack: false },
      ...payment,
    })
  }

  /** False: the person has left all as it is. */
  async function change({ question, change }: Change<Order>, order: Order) {
    const isStillHere = createScreenCheck()
    const asked = typeof question === 'function' ? await question(order) : question
    return isStillHere() && (!asked || await agrees(asked)) && await change(order) !== false
  }

  /** Says that it is done, and shows what there is by now. */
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
    let isKnown = false
    try {
      if ('pay' in action) {
        openCashier(action.pay(order))
      }
      else if ('open' in action) {
        if (await action.open(order, isList ? toastBriefly : inform) === true)
          await reload()
      }
      else {
        isKnown = await change(action, order)
        if (isKnown)
          await finish(action)
      }
    }
    catch (reason) {
      // The next order in its place may look the same.
      if (isList && 'change' in action && reason === UNANSWERED && isStillHere())
        void inform('刚才没有收到答复，该订单可能已处理。请先核实，以免重复操作')
      throw reason
    }
    finally {
      if ('change' in action && changeCount() !== changes) {
        if (!isKnown && !isClosed())
          void reload()
        if (!isStillHere())
          notifyOrdersChanged()
      }
    }
  }, (_, { id }) => id)
}
