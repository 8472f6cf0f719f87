import type { OrderedLine } from '@/features/goods/orderedLine'
import type { OrderLine, ProjectRefundLine, RefundLine } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { priceTag } from '@/app/money'

/** The goods of such a line must not be handed over before the refund is decided. */
export const hasPendingRefund = ({ refundState }: { refundState?: Numeric }) => Number(refundState) === 2
export const refundLabel = (line: { refundState?: Numeric }) => hasPendingRefund(line) ? '已申请退款' : undefined

function lineWith(sign: string, times: string, isWhole = false) {
  return (line: OrderLine): OrderedLine => ({
    id: line.id,
    img: line.goodsImg,
    label: refundLabel(line),
    name: line.goodsName,
    spec: line.goodsSpecItem,
    price: priceTag(line.goodsPrice, sign),
    count: `${times}${line.goodsNum}`,
    isWhole,
  })
}

/** One of the goods, in a list and on the order's own screen. */
export const goodsLine = lineWith('¥', 'x')
export const detailLine = lineWith('￥', 'X ', true)

/** A line of a refund has no id of its own, and needn't say that it was asked back. */
export const refundLine = (line: RefundLine, index: number) => ({ ...detailLine({ ...line, id: index } as OrderLine), label: undefined })

/** A project on the screen of an order or a refund, whose lines may have no ids; what it cost goes by many names. */
export function projectLine({ projectImg: img, projectName: name, projectSpecItem: spec, projectNum }: ProjectRefundLine, id: Numeric, price?: Numeric): OrderedLine {
  return { id, img, name, spec, isWhole: true, price: priceTag(price, '￥'), count: `X ${projectNum ?? 1}` }
}

/** For cards whose right side is full of amounts: how many stands under what was chosen. */
export const withCountBelow = ({ spec, count, ...line }: OrderedLine): OrderedLine => ({ ...line, spec: [spec ?? [], count ?? []].flat() })
