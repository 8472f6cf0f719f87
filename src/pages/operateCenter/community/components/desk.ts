/*
 * Builds the tabs of a community's desk by pairing each name with an order kind, the shape that
 * tells the shared order list how to load records, how to render them and which actions to offer.
 * The two order tabs come from communityDesk, while activities, errands and notices are adapted to
 * the same shape here. Their queries merge the page, the status of the selected state tab and the
 * desk's own fields. Going online or offline sends just the record's id and the new status to that
 * list's own edit call.
 */
import type { OrderKind } from '@/features/orders/order-list/orderKind'
import type { OrderAction } from '@/features/orders/useOrderActions'
import type { Numeric, Page, Paging } from '@/records/common'
import type { Desk, Notice, OnlineSwitch, OperatedActivity, OperatedAgent } from '@/records/community'
import { communityDesk } from '@/features/orders/kinds/community'
import { stateTabs } from '@/kit/lists/stateTabs'
import { openSheet } from '@/kit/sheets/openSheet'
import ActivityBody from './activity-body.vue'
import AgentBody from './agent-body.vue'
import AgentConsults from './agent-consults.vue'
import NoticeBody from './notice-body.vue'
import ResidentsSheet from './residents-sheet.vue'

// The order list also shows a community's activities, errands and notices.

const ACTIVITY = '/pages/operateCenter/community/activity'

/**
 * The screen is relative to the activity folder, so 'waitDone/index' also resolves below it. Only
 * the id travels in the URL; the editor gets nothing else from the list's record.
 */
const editAction = (screen: string) => ({ name: '编辑', open: ({ id }: { id: Numeric }) => $navigateToPage($urlEncode({ id }, `${ACTIVITY}/${screen}`)) })

/**
 * The caller passes the edit call because each list has its own, while the codes 1 and 2 are
 * common to them. The noun only shapes the success text: '活动' with '上线' gives '活动已上线'.
 */
function onlineActions(noun: string, save: (change: OnlineSwitch) => Promise<unknown>) {
  const statusAction = (name: string, status: number) => ({ name, change: ({ id }: { id: Numeric }) => save({ id, status }), done: `${noun}已${name}` })
  return { up: statusAction('上线', 1), down: statusAction('下线', 2) }
}

/** The server's three lists name the status differently, so the query contains it under each name. */
const withStatus = (page: Paging, status: number) => ({ ...page, orderStatus: status, activityStatus: status, status })

/**
 * The sheet pages through one activity's sign-ups by their own codes, 10 and 20. activityId and
 * status come after the page in the query, so they win over fields of the same name.
 */
const SIGNED_UP: OrderAction<OperatedActivity> = {
  name: '报名详情',
  open: ({ id: activityId, enrollment }) => openSheet(ResidentsSheet, {
    title: `报名详情（${enrollment ?? 0}人）`,
    timeName: '报名时间',
    tabs: stateTabs([['待核验', 10], ['已核验', 20]], (page, status) => $API.community.client.activityOrderListDetail.http({ ...page, activityId, status })),
  }),
}

function activities(desk: Desk, activityType: number): OrderKind<OperatedActivity> {
  const { up, down } = onlineActions('活动', change => $API.community.client.communityActivityEdit.http(change))
  const editActivity = editAction('activity/content')
  // The keys are the activity's own states, as in the tabs below, not the codes that the actions
  // send. Taking an activity offline sends 2, yet it is listed under 3. Once an activity has
  // started, it offers only its sign-ups.
  const actions: Record<number, OrderAction<OperatedActivity>[]> = { 0: [editActivity, down], 1: [SIGNED_UP], 2: [SIGNED_UP], 3: [editActivity, up] }
  return {
    isDesk: true,
    tabs: stateTabs(
      [['活动待开始', 0], ['活动进行中', 1], ['活动已结束', 2], ['活动已下线', 3]],
      (page, status) => $API.community.client.activityOrderList.http({ ...withStatus(page, status), ...desk, activityType }),
    ),
    // A missing status counts as 0 and a numeric text is converted. A state without an entry gets
    // no actions instead of failing.
    read: ({ activityStatus }) => ({ actions: actions[Number(activityStatus ?? 0)] ?? [] }),
    body: ActivityBody,
  }
}

/**
 * These codes equal those that onlineActions sends, so here a change to 2 matches the second tab's
 * filter.
 */
const ONLINE = [['上线中', 1], ['已下线', 2]] as const

function agents(desk: Desk): OrderKind<OperatedAgent> {
  const { up, down } = onlineActions('待办', change => $API.community.client.communityWaitDoneEdit.http(change))
  return {
    isDesk: true,
    tabs: stateTabs(ONLINE, (page, status) => $API.community.client.waitDoneOrderAgentList.http({ ...withStatus(page, status), ...desk })),
    // Any status other than 1, including a missing one, offers to go online.
    read: ({ status }) => ({ actions: [editAction('waitDone/index'), Number(status) === 1 ? down : up] }),
    body: AgentBody,
    below: AgentConsults,
  }
}

function notices(desk: Desk): OrderKind<Notice> {
  const { up, down } = onlineActions('内容', change => $API.community.client.communityRegionalNoticeEdit.http(change))
  return {
    isDesk: true,
    tabs: stateTabs(ONLINE, (page, status) => $API.community.client.communityRegionalNotice.http({ ...withStatus(page, status), ...desk }) as Promise<Page<Notice>>),
    read: ({ status }) => ({ actions: [editAction('regionalNotice/edit'), Number(status) === 1 ? down : up] }),
    body: NoticeBody,
  }
}

/**
 * Both activity tabs use the same builder and differ only in the activityType of their queries, 1
 * or 2.
 */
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
