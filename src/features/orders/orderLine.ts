import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderLine, RefundLine } from '@/records/orders'
import { priceTag } from '@/app/money'

function lineWith(sign: string, times: string) {
  return (line: OrderLine): OrderedLine => ({
    id: line.id,
    img: line.goodsImg,
    name: line.goodsName,
    spec: line.goodsSpecItem,
    price: priceTag(line.goodsPrice, sign),
    count: `${times}${line.goodsNum}`,
  })
}

/** One of the goods, in a list and on the order's own screen. */
export const goodsLine = lineWith('¥', 'x')
export const detailLine = lineWith('￥', 'X ')

/** A line of a refund has no id of its own. */
export const refundLine = (line: RefundLine, index: number) => detailLine({ ...line, id: index } as OrderLine)
