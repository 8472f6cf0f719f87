import type { OrderKind } from '@/features/orders/order-list/kind'
import { callOutAppointment } from './callOutAppointment'
import { callOutNeed } from './callOutNeed'
import { callOutVoice } from './callOutVoice'
import { communityChain, communityStore } from './community'
import { eCommerce } from './eCommerce'
import { movie } from './movie'
import { project } from './project'
import { supermarket } from './supermarket'

interface Choice { type: string, title: string }
type Listed = Choice & { kind: OrderKind }

/** What a person orders on the platform. A kind with parts has a list for each of them. */
export const ORDER_KINDS: (Listed | Choice & { parts: Listed[] })[] = [
  { type: 'eCommerce', title: '电商', kind: eCommerce },
  { type: 'supermarket', title: '便利', kind: supermarket },
  { type: 'project', title: '项目', kind: project },
  { type: 'serve', title: '服务', kind: movie },
  { type: 'callOut', title: '呼叫', parts: [
    { type: 'callOut-voice', title: '语音呼叫单', kind: callOutVoice },
    { type: 'callOut-need', title: '服务需求单', kind: callOutNeed },
    { type: 'callOut-appointment', title: '预约服务单', kind: callOutAppointment },
  ] },
  { type: 'community', title: '社区', parts: [
    { type: 'supermarket', title: '便利订单', kind: communityStore },
    { type: 'community', title: '接龙订单', kind: communityChain },
  ] },
]
