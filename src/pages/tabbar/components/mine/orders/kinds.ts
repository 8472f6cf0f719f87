import type { OrderKind } from '@/components/order-list/kind'
import { callOutAppointment } from './callOutAppointment'
import { callOutNeed } from './callOutNeed'
import { callOutVoice } from './callOutVoice'
import { eCommerce } from './eCommerce'

interface Choice { type: string, title: string }
type Listed = Choice & { kind: OrderKind }

/** Stands in for the kinds that can't be ordered yet. */
const none: OrderKind = {
  tabs: [{ name: '全部订单', load: async () => ({ datas: [] }) }],
  read: () => ({ lines: [], amount: '', actions: [] }),
  open: () => {},
}

/** What a person orders on the platform. A kind with parts has a list for each of them. */
export const ORDER_KINDS: (Listed | Choice & { parts: Listed[] })[] = [
  { type: 'eCommerce', title: '电商', kind: eCommerce },
  { type: 'supermarket', title: '便利', kind: none },
  { type: 'project', title: '项目', kind: none },
  { type: 'serve', title: '服务', kind: none },
  { type: 'callOut', title: '呼叫', parts: [
    { type: 'callOut-voice', title: '语音呼叫单', kind: callOutVoice },
    { type: 'callOut-need', title: '服务需求单', kind: callOutNeed },
    { type: 'callOut-appointment', title: '预约服务单', kind: callOutAppointment },
  ] },
  { type: 'community', title: '社区', parts: [
    { type: 'supermarket', title: '便利订单', kind: none },
    { type: 'community', title: '接龙订单', kind: none },
  ] },
]
