import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Paging } from '@/records/common'
import type { Desk, DeskState, Notice, OnlineSwitch, OperatedActivity, OperatedAgent } from '@/records/community'
import type { Numeric } from '@/records/user'
import { communityDesk } from '@/features/orders/kinds/community'
import { openSheet } from '@/kit/sheets/openSheet'
import ActivityBody from './activity-body.vue'
import AgentBody from './agent-body.vue'
import AgentConsults from './agent-consults.vue'
import NoticeBody from './notice-body.vue'
import ResidentsSheet from './residents-sheet.vue'

// What a community's provider works on beside the orders: served by the same desk.

const ACTIVITY = '/pages/operateCenter/community/activity'

const edit = (screen: string) => ({ name: '编辑', open: ({ id }: { id: Numeric }) => $navigateToPage($urlEncode({ id }, `${ACTIVITY}/${screen}`)) })

/** Whatever has been published can be taken out of sight and shown again. */
function online(noun: string, save: (change: OnlineSwitch) => Promise<unknown>) {
  const turn = (name: string, status: number) => ({ name, change: ({ id }: { id: Numeric }) => save({ id, status }), done: `${noun}已${name}` })
  return { up: turn('上线', 1), down: turn('下线', 2) }
}

/** The tab's state goes under each of the three names: one question for all lists. */
function states<Row>(names: string[], from: number, list: (query: Paging & DeskState) => Promise<unknown>) {
  return names.map((name, index) => {
    const status = from + index
    return { name, load: (page: Paging) => list({ ...page, orderStatus: status, activityStatus: status, status }) as Promise<{ datas?: Row[] }> }
  })
}

const SIGNED_UP: OrderAction<OperatedActivity> = {
  name: '报名详情',
  open: ({ id: activityId, enrollment }) => openSheet(ResidentsSheet, {
    title: `报名详情（${enrollment ?? 0}人）`,
    timeName: '报名时间',
    tabs: ([['待核验', 10], ['已核验', 20]] as const).map(([name, status]) => ({ name, load: (page: Paging) => $API.community.client.activityOrderListDetail.http({ ...page, activityId, status }) })),
  }),
}

function activities(desk: Desk, activityType: number): OrderKind<OperatedActivity> {
  const { up, down } = online('活动', change => $API.community.client.communityActivityEdit.http(change))
  const open = edit('activity/content')
  const actions: Record<number, OrderAction<OperatedActivity>[]> = { 0: [open, down], 1: [SIGNED_UP], 2: [SIGNED_UP], 3: [open, up] }
  return {
    isDesk: true,
    tabs: states(['活动待开始', '活动进行中', '活动已结束', '活动已下线'], 0, query => $API.community.client.activityOrderList.http({ ...query, ...desk, activityType })),
    read: ({ activityStatus }) => ({ actions: actions[Number(activityStatus ?? 0)] ?? [] }),
    body: ActivityBody,
  }
}

const ONLINE = ['上线中', '已下线']

function agents(desk: Desk): OrderKind<OperatedAgent> {
  const { up, down } = online('待办', change => $API.community.client.communityWaitDoneEdit.http(change))
  return {
    isDesk: true,
    tabs: states(ONLINE, 1, query => $API.community.client.waitDoneOrderAgentList.http({ ...query, ...desk })),
    read: ({ status }) => ({ actions: [edit('waitDone/index'), Number(status) === 1 ? down : up] }),
    body: AgentBody,
    below: AgentConsults,
  }
}

function notices(desk: Desk): OrderKind<Notice> {
  const { up, down } = online('内容', change => $API.community.client.communityRegionalNoticeEdit.http(change))
  return {
    isDesk: true,
    tabs: states(ONLINE, 1, query => $API.community.client.communityRegionalNotice.http({ ...query, ...desk })),
    read: ({ status }) => ({ actions: [edit('regionalNotice/edit'), Number(status) === 1 ? down : up] }),
    body: NoticeBody,
  }
}

export function deskTabs(desk: Desk): { name: string, kind: OrderKind }[] {
  return [
    { name: '便利订单', kind: communityDesk(desk, '待接单', ['待备货', '已核销']) },
    { name: '接龙订单', kind: communityDesk(desk, '已接龙', ['备货中', '已完成'], { orderSource: 2 }) },
    { name: '红娘鹊桥', kind: activities(desk, 1) },
    { name: '娱乐圈圈', kind: activities(desk, 2) },
    { name: '代办服务', kind: agents(desk) },
    { name: '社区宣传', kind: notices(desk) },
  ]
}
