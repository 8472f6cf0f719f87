/*
 * Adapts three kinds of orders to one refund flow. Each kind pairs its endpoints with functions
 * that turn a reply into `RefundGoods`: `toReturn` for the preview before a request, `returned`
 * for a refund that exists. `idOf` then yields the id by which that refund is known. All goods
 * pass through `line`, so prices and counts look the same whichever fields they came from.
 */
import type { OrderedLine } from '@/features/goods/orderedLine'
import type { MallRefund, ProjectRefund, ProjectRefundPreview, RefundAgain, RefundLine, RefundPreview, RefundProgress, RefundRequest, Returned, StoreRefund } from '@/records/orders'
import type { Numeric } from '@/records/user'
import { priceTag } from '@/app/money'

// What a buyer asks back, by the kind of order: the way is the same, endpoints and names of fields aren't.

export interface RefundGoods {
  seller?: string
  /** Blank for the customer service's; missing where nobody can be called. */
  phone?: string
  lines?: OrderedLine[]
}

export interface RefundKind<Preview extends Returned = any, Refund extends RefundProgress & Returned = any> {
  api: {
    /**
     * Previews a single line of an order, while `applyRefundInfo` previews the whole order; the
     * two take different ids.
     */
    applyRefundGoodsInfo: { http: (line: { orderGoodsId: Numeric }) => Promise<Preview> }
    applyRefundInfo: { http: (order: { orderId: Numeric }) => Promise<Preview> }
    applyRefund: { http: (request: RefundRequest) => Promise<unknown> }
    refundOrderInfo: { http: (refund: { refundOrderId: Numeric }) => Promise<Refund> }
    reApplyRefund: { http: (again: RefundAgain) => Promise<unknown> }
  }
  /** Asked before the application is sent. */
  question?: string
  toReturn: (preview: Preview) => RefundGoods
  returned: (refund: Refund) => RefundGoods
  idOf: (refund: Refund) => Numeric
}

function line(id: number, img: string, name: string, spec: string | undefined, price: Numeric, count: Numeric): OrderedLine {
  return { id, img, name, spec, price: priceTag(price, '￥'), count: `X ${count}` }
}

/**
 * The index stands in as the id, so it tells lines apart within one list but means nothing to the
 * server.
 */
const goodsLine = (goods: RefundLine, index: number) => line(index, goods.goodsImg, goods.goodsName, goods.goodsSpecItem, goods.goodsPrice, goods.goodsNum)
/**
 * The default turns an undefined number into a blank one, which keeps the call to customer service
 * available. Without a goods list, `lines` is undefined rather than empty.
 */
const shopGoods = ({ shopName, shopMobile = '', refundGoodsList }: RefundPreview) => ({ seller: shopName, phone: shopMobile, lines: refundGoodsList?.map(goodsLine) })

export const mallRefund: RefundKind<RefundPreview, MallRefund> = {
  api: $API.eCommerce,
  toReturn: shopGoods,
  returned: ({ shopName, shopMobile = '', goods }) => ({ seller: shopName, phone: shopMobile, lines: goods?.map(goodsLine) }),
  idOf: ({ refundOrderId }) => refundOrderId,
}

export const storeRefund: RefundKind<RefundPreview, StoreRefund> = {
  api: $API.supermarket,
  toReturn: shopGoods,
  // Leaves `phone` out on purpose of the type's rule: a blank one would mean customer service.
  returned: ({ shopName, goods }) => ({ seller: shopName, lines: goods?.map(goodsLine) }),
  idOf: ({ id }) => id,
}

export const projectRefund: RefundKind<ProjectRefundPreview, ProjectRefund> = {
  api: $API.project.client,
  question: '确认申请退款吗！',
  // The preview has the specification in `specs`, but the refund below has it in
  // `projectSpecItem`, so the two mappings can't be shared.
  toReturn: ({ projectName, projectMobile = '', refundGoodsList }) => ({
    seller: projectName,
    phone: projectMobile,
    lines: refundGoodsList?.map((project, index) => line(index, project.projectImg, project.projectName, project.specs, project.projectPrice, project.projectNum)),
  }),
  returned: ({ shopName, goods }) => ({
    seller: shopName,
    lines: goods?.map((project, index) => line(index, project.projectImg, project.projectName, project.projectSpecItem, project.projectPrice!, project.projectNum)),
  }),
  idOf: ({ id }) => id,
}
