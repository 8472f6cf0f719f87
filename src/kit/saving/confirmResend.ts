import type { Numeric } from '@/records/common'
import { inject } from 'vue'
import { toast } from '@/platform/feedback'
import { screenKey } from '@/shell/hooks'
import { sendOnce } from './sendOnce'

const askToResend = () => $toolTipBox({ content: '上次提交没有收到答复，可能已经成功。请先核实，以免重复提交', confirmVal: '仍要提交' }).then(() => true)

/**
 * Asks the user before something is created twice because the reply to the first request was lost.
 *
 *     const create = confirmResend('addGoods')
 *     await create(goods.name, () => addGoods.http(goods))
 *
 * The first argument of `create` identifies what the request creates. `create` rejects if the user declines. It returns
 * false if an earlier request was still pending and has succeeded: then it sends nothing. `unansweredIds`: see `sendOnce`.
 */
export function confirmResend(action: string, unansweredIds?: string[]) {
  return async (ids: Numeric | Numeric[], send: () => Promise<unknown>) => {
    const isSent = !!await sendOnce([ids].flat().map(id => `${action}/${id}`), () => send().then(() => true), askToResend, unansweredIds)
    if (!isSent)
      toast('刚才已提交成功，没有重复提交')
    return isSent
  }
}

/**
 * Like `confirmResend`, for the form of a new record. After a lost reply, the user may correct any text before sending again,
 * so the next record from this screen is asked about, whatever it contains.
 *
 *     const create = confirmNextRecord('freight')
 *     await create(freight.name, () => addFreight.http(freight))
 */
export function confirmNextRecord(kind: string) {
  const { route } = inject(screenKey)!
  return confirmResend(kind, [`${route}/${kind}`])
}

/**
 * Like `confirmResend`, for what users also repeat on purpose, such as adding to the cart: while an earlier request is
 * pending, it waits, then sends this one, too.
 */
export function confirmRepeatable(action: string) {
  return async (id: Numeric, send: () => Promise<unknown>) => {
    while (!await sendOnce([`${action}/${id}`], () => send().then(() => true), askToResend));
  }
}
