import type { GoodsApi } from '@/features/selling/sellerApi'
import type { Numeric } from '@/records/common'

export type Batch = 'cancelShelf' | 'stock' | 'shelf' | 'del'

interface BatchAction {
  name: string
  title: string
  /** Toast after success. */
  done: string
  /** Asks for confirmation. Without a question, the seller enters how many pieces to add. */
  question?: { content: string, confirmVal: string }
  run: (goods: GoodsApi['goods'], ids: Numeric[], count: number) => Promise<unknown> | undefined
}

const withQuestion = (word: string) => ({ name: `批量${word}`, title: `批量${word}`, done: `已${word}`, question: { content: `确定要${word}商品？`, confirmVal: word } })

export const BATCH_ACTIONS: Record<Batch, BatchAction> = {
  cancelShelf: { ...withQuestion('下架'), run: (goods, ids) => goods.takeOff(ids) },
  stock: { name: '批量补库', title: '补库存', done: '库存已更新', run: (goods, ids, count) => goods.restock?.(ids, count) },
  shelf: { ...withQuestion('上架'), run: (goods, ids) => goods.putOn(ids) },
  del: { ...withQuestion('删除'), run: (goods, ids) => goods.remove?.(ids) },
}

export type GoodsState = ReturnType<typeof goodsStates>[number]

/** Builds the tabs of a goods desk. Goods can be added on the first tab, or on all. */
export function goodsStates(onSale: Batch[], soldOut: Batch[], offSale: Batch[], canAddAnywhere = false) {
  return [
    { name: '在售中', goodsStatus: '0', batches: onSale, canAdd: true },
    { name: '已售空', goodsStatus: '1', batches: soldOut, canAdd: canAddAnywhere },
    { name: '已下架', goodsStatus: '2', batches: offSale, canAdd: canAddAnywhere },
  ]
}
