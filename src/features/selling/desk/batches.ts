import type { GoodsApi } from '@/features/selling/sellerApi'
import type { Numeric } from '@/records/user'

export type Batch = 'cancelShelf' | 'stock' | 'shelf' | 'del'

interface Way {
  name: string
  title: string
  /** The word of thanks. */
  done: string
  /** Asked first. Where nothing is asked, the answer is how many pieces have come in. */
  question?: { content: string, confirmVal: string }
  run: (goods: GoodsApi['goods'], ids: Numeric[], count: number) => Promise<unknown> | undefined
}

const asked = (word: string) => ({ name: `批量${word}`, title: `批量${word}`, done: `已${word}`, question: { content: `确定要${word}商品？`, confirmVal: word } })

/** What can be done with many goods at once. */
export const BATCH_ACTIONS: Record<Batch, Way> = {
  cancelShelf: { ...asked('下架'), run: (goods, ids) => goods.takeOff(ids) },
  stock: { name: '批量补库', title: '补库存', done: '库存已更新', run: (goods, ids, count) => goods.restock?.(ids, count) },
  shelf: { ...asked('上架'), run: (goods, ids) => goods.putOn(ids) },
  del: { ...asked('删除'), run: (goods, ids) => goods.remove?.(ids) },
}

export type GoodsState = ReturnType<typeof goodsStates>[number]

/** The states of goods, with what a back office can do in each of them. New ones come in where goods are on sale, or everywhere. */
export function goodsStates(onSale: Batch[], soldOut: Batch[], offSale: Batch[], addsAnywhere = false) {
  return [
    { name: '在售中', goodsStatus: '0', batches: onSale, adds: true },
    { name: '已售空', goodsStatus: '1', batches: soldOut, adds: addsAnywhere },
    { name: '已下架', goodsStatus: '2', batches: offSale, adds: addsAnywhere },
  ]
}
