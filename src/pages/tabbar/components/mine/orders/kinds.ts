/*
 * Collects the kinds of orders in the sequence in which their tabs appear. An entry either leads
 * straight to a list through `kind`, or groups several lists in `parts`. Film tickets are found
 * under 服务.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import { filmOrders } from '@/features/films/filmOrder'
import { communityChainOrders, communityStoreOrders } from '@/features/orders/kinds/community'
import { eCommerceOrders } from '@/features/orders/kinds/eCommerce'
import { projectOrders } from '@/features/orders/kinds/project'
import { supermarketOrders } from '@/features/orders/kinds/supermarket'
import { callOutAppointment } from '@/features/services/orders/callOutAppointment'
import { callOutNeed } from '@/features/services/orders/callOutNeed'
import { callOutVoice } from '@/features/services/orders/callOutVoice'

/**
 * A `type` is unique only within its row: `supermarket` is a main tab and also a part of
 * `community`. To name a list, join both levels, as in `callOut/callOut-appointment`.
 */
interface Choice { type: string, title: string }
type Listed = Choice & { kind: OrderKind }

/** The tabs of the order list. A kind with `parts` has a second row of tabs. */
export const ORDER_KINDS: (Listed | Choice & { parts: Listed[] })[] = [
  { type: 'eCommerce', title: '电商', kind: eCommerceOrders },
  { type: 'supermarket', title: '便利', kind: supermarketOrders },
  { type: 'project', title: '项目', kind: projectOrders },
  { type: 'serve', title: '服务', kind: filmOrders },
  { type: 'callOut', title: '呼叫', parts: [
    { type: 'callOut-voice', title: '语音呼叫单', kind: callOutVoice },
    { type: 'callOut-need', title: '服务需求单', kind: callOutNeed },
    { type: 'callOut-appointment', title: '预约服务单', kind: callOutAppointment },
  ] },
  { type: 'community', title: '社区', parts: [
    { type: 'supermarket', title: '便利订单', kind: communityStoreOrders },
    { type: 'community', title: '接龙订单', kind: communityChainOrders },
  ] },
]
