import type { EndpointName } from '@/app/api/named'
import type { CartPrice, Deduction } from '@/records/checkout'
import type { Numeric } from '@/records/user'
import { computed, ref, shallowRef, watch } from 'vue'
import { named } from '@/app/api/named'
import { $throw } from '@/app/errors'
import { latest, REPLACED } from '@/kit/latest'
import { toast } from '@/platform/feedback'

/** What an order costs, whatever its server area calls the amounts. Those that it doesn't know are missing. */
export interface Price {
  goods?: Numeric
  freight?: Numeric
  /** Deduction money, which the server applies by itself. */
  offset?: Numeric
  /** The buyer's own money, account by account: what the order uses of it, and all there is. */
  accounts?: { used: Numeric, held: Numeric }[]
  total?: Numeric
  deducted?: Numeric
  /** Still to be paid. */
  cash?: Numeric
  /** What is ordered of each shop, where there may be several. */
  shops?: CartPrice['moveShopCartInfoList']
}

/** An order that exists, as the cashier needs it. */
export interface PlacedOrder {
  /** Cash is due: the buyer pays it at the cashier. */
  needPay: boolean
  price: Numeric
  orderApi: EndpointName
  orderParams: object
  payWayKeyName: string
  payParamsKeyName?: string
  /** The pay code that settles an order without cash due; none where placing it was enough. */
  freePayCode?: number
  /** Nothing exists before it is paid: whoever closes the cashier is back at the checkout. */
  closeBtnAlert?: false
}

interface Account { title: string, alertText: string, type: number }
const ACCOUNTS: Account[] = [
  { title: '用消费金', alertText: '消费金', type: 30 },
  { title: '使用余额', alertText: '余额', type: 40 },
]

export interface CheckoutKind<Choice extends object, Found extends Price> {
  /** All that the price depends on beside the deductions: each new one is priced. Undefined while something is missing. */
  choice: () => Choice | undefined
  price: (choice: Choice, dePrices: Deduction[]) => Promise<Found>
  /** Nothing when the answer names no order. */
  create: (choice: Choice, order: { dePrices: Deduction[], remark: string }, price: Found) => Promise<PlacedOrder | undefined>
  /** What the buyer has yet to do before ordering. */
  complaint?: () => string | undefined | false
  /** Whether the price of an earlier choice may stay in sight until the new one is there. */
  outlives?: (earlier: Choice) => boolean
  /** The buyer's own money that may pay a part. */
  accounts?: Account[]
  /** The buyer's wishes stand, even where an order could use less; else the server's figures take their place. */
  keepsWishes?: boolean
  /** While the amounts are being worked out, nothing that they depend on can be tapped. */
  isPatient?: boolean
  /** An answer that names no order leaves the buyer here, to look or to try again; else it leads back. */
  staysUnanswered?: boolean
  /** The open screen (no leading slash) that the buyer returns to. */
  backPage: string
  /** Said when an order without cash due is settled. */
  thanks?: string
  /** Where the buyer of such an order finds it; the way there takes the place of the thanks. */
  settledPage?: string
}

const say = (message: string) => toast(message, { duration: 1000 })

export type Checkout = ReturnType<typeof useCheckout>

/**
 * Choose, see the price, pay. What is ordered is what was shown: an order is placed only while the last price
 * is the answer to exactly the present choices, and only once.
 */
export function useCheckout<Choice extends object, Found extends Price>(kind: CheckoutKind<Choice, Found>) {
  const { accounts = ACCOUNTS, backPage, thanks = '支付成功' } = kind
  const choice = computed(kind.choice)
  const remark = ref('')
  const priced = shallowRef<{ choice: Choice, price: Found }>()
  const price = computed(() => priced.value && kind.outlives?.(priced.value.choice) !== false ? priced.value.price : undefined)

  /** Amounts that the buyer has changed, until the server's figures take their place. */
  const wishes = ref<Numeric[]>([])
  let kept: Numeric[] = []
  const dePrices = computed<Deduction[]>(() => accounts.map((account, index) => {
    const { used = 0, held = 0 } = priced.value?.price.accounts?.[index] ?? {}
    return { ...account, price: wishes.value[index] ?? used, totalPrice: held }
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
      if (kind.keepsWishes)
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

  /** Something that all amounts depend on has gone: none of them stands any longer. */
  function forget() {
    ask.drop()
    priced.value = undefined
    wishes.value = kept = []
  }

  function setDePrices({ price, ind }: { price: number, ind: number }) {
    wishes.value[ind] = price
    return getOrderPrice()
  }

  function mustWait() {
    if (isLoading.value)
      say('金额计算中，请稍后')
    return isLoading.value
  }

  let isLeft = false
  let leaving: ReturnType<typeof setTimeout> | undefined
  onUnload(() => {
    isLeft = true
    clearTimeout(leaving)
  })
  function leave(message: string) {
    say(message)
    leaving = setTimeout(() => $backPage({ path: backPage }), 1000)
  }

  async function settle({ orderApi, payWayKeyName, orderParams, freePayCode }: PlacedOrder) {
    const isSettled = !freePayCode || await named(orderApi)!.http({ [payWayKeyName]: freePayCode, ...orderParams }).then(() => true, () => false)
    if (isLeft)
      return
    if (isSettled)
      return kind.settledPage ? $backPage({ path: kind.settledPage }) : leave(thanks)
    const looks = await $toolTipBox({ title: '支付错误', content: '已下单，可在我的待支付中查看', cancelVal: '返回', confirmVal: '查看' }).then(() => true, () => false)
    if (looks)
      $switchTabPage('/pages/tabbar/mine')
    else
      $backPage({ path: backPage })
  }

  /** From the tap until no order could be placed; for good once there is one, since every way leads on from here. */
  const isLocked = ref(false)

  /** The last attempt got no answer: the server may have placed the order all the same. */
  let isUnsure = false

  /** True to order again; whoever looks first is on the way there, and any other answer leaves all as it is. */
  async function ordersAgain() {
    const content = '上次提交没有收到答复，订单可能已经生成。请先查看，以免重复下单'
    const types = await $toolTipBox({ content, cancelVal: '重新提交', confirmVal: '查看订单' }).then(({ types }) => types, ({ types }) => types)
    if (types === 'confirm')
      $switchTabPage('/pages/tabbar/mine')
    return types === 'cancel'
  }

  /** `cashier` takes the cash that is due. */
  async function submit(cashier: (order: PlacedOrder & { backPage: string }) => void) {
    const chosen = choice.value
    if (isLocked.value)
      return
    const complaint = kind.complaint?.()
    if (complaint || !chosen)
      return say(complaint || '请先选择地址')
    if (mustWait())
      return
    if (isStale.value)
      return getOrderPrice()

    isLocked.value = true
    try {
      if (isUnsure && !await ordersAgain()) {
        isLocked.value = false
        return
      }
      const order = await kind.create(chosen, { dePrices: dePrices.value, remark: remark.value }, priced.value!.price)
      if (isLeft)
        return
      if (!order && kind.staysUnanswered) {
        say('订单返回有误')
        isUnsure = true
        isLocked.value = false
      }
      else if (!order) {
        leave('订单返回有误')
      }
      else if (order.needPay) {
        cashier({ ...order, backPage })
      }
      else {
        await settle(order)
      }
    }
    catch (reason) {
      isLocked.value = false
      isUnsure = reason === undefined && $store.sysConfig.getNetworkType !== 'none'
      $throw(reason)
    }
  }

  return {
    choice,
    price,
    dePrices,
    remark,
    isLoading,
    isStale,
    isLocked,
    /** Before anything is changed that the price depends on: true, and said so, while that must wait. */
    isHeld: () => !!kind.isPatient && mustWait(),
    getOrderPrice,
    setDePrices,
    forget,
    submit,
  }
}
