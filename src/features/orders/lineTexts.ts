import type { OrderedLine } from '@/features/goods/orderedLine'
import type { Numeric } from '@/records/common'
import type { OrderLine, ProjectRefundLine, RefundLine } from '@/records/orders'
import { priceTag } from '@/app/money'

/** Don't hand over the goods until the refund is decided. */
export const hasPendingRefund = ({ refundState }: { refundState?: Numeric }) => Number(refundState) === 2
export const refundLabel = (line: { refundState?: Numeric }) => hasPendingRefund(line) ? '已申请退款' : undefined

function createLineReader(sign: string, countPrefix: string, isWhole = false) {
  return (line: OrderLine): OrderedLine => ({
    id: line.id,
    img: line.goodsImg,
    label: refundLabel(line),
    name: line.goodsName,
    spec: line.goodsSpecItem,
    price: priceTag(line.goodsPrice, sign),
    count: priceTag(line.goodsNum, countPrefix),
    isWhole,
  })
}

/** Goods in a list. */
export const goodsLine = createLineReader('¥', 'x')
/** Goods on the order detail. */
export const detailLine = createLineReader('￥', 'X ', true)

/** The lines of a refund have no ids, and need no refund label. */
export const refundLine = (line: RefundLine, index: number) => ({ ...detailLine({ ...line, id: index } as OrderLine), label: undefined })

/** The id and the price are parameters, because each reply has other fields for them. */
export function projectLine({ projectImg: img, projectName: name, projectSpecItem: spec, projectNum }: ProjectRefundLine, id: Numeric, price?: Numeric): OrderedLine {
  return { id, img, name, spec, isWhole: true, price: priceTag(price, '￥'), count: `X ${projectNum ?? 1}` }
}

/** Moves the count below the spec, because many amounts fill the right side. */
export const withCountBelow = ({ spec, count, ...line }: OrderedLine): OrderedLine => ({ ...line, spec: [spec ?? [], count ?? []].flat() })
