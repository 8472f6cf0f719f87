import type { Numeric } from '@/records/user'
import { toast } from '@/platform/feedback'
import { sendOnce } from './sendOnce'

const again = () => $toolTipBox({ content: '上次提交没有收到答复，可能已经成功。请先核实，以免重复提交', confirmVal: '仍要提交' }).then(() => true)

/**
 * For what makes something new: when the answer to it was lost, it may be there all the same. Whoever tries again
 * for the same person, under the same name or with one of the same things, is told so first, and whoever leaves it at that ends it.
 * Whoever has left meanwhile and sends it again while it is under way hears how it ended: false, it wasn't sent twice.
 *
 *     const create = confirmResend('addGoods')
 *     await create(goods.name, () => addGoods.http(goods))
 */
export function confirmResend(what: string) {
  return async (about: Numeric | Numeric[], send: () => Promise<unknown>) => {
    const isSent = !!await sendOnce([about].flat().map(thing => `${what}/${thing}`), () => send().then(() => true), again)
    if (!isSent)
      toast('刚才已提交成功，没有重复提交')
    return isSent
  }
}
