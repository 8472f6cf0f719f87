import type { ImgTextBlock } from '@/records/blocks'
import type { Media, Numeric } from '@/records/common'
import type { ActivityForm, OperatedActivity } from '@/records/community'
import { commaList, jsonList } from '@/app/api/readers'
import { serverNow } from '@/app/clock'
import { formatTime } from '@/app/time'
import { firstValidationError } from '@/kit/editing/firstValidationError'

interface ActivityDraft {
  /** Blank for a new activity. */
  id: string
  activityType: string
  blocks: ImgTextBlock[]
  media: Media[]
  title: string
  labels: string[]
  /** Times look like "2024-03-01T09:30". One object, so a merge never mixes two people's times. */
  time: { start: string, end: string }
  address: string
  price: Numeric
  buckleProfit: Numeric
}

/** The first screen passes this to the second one. */
export interface EditedActivity {
  form: ActivityDraft
  /** Merges changes that others have saved meanwhile. */
  mergeServerChanges: () => Promise<unknown>
  /** The first screen keeps the draft if the reply is lost. */
  trackSave: (request: Promise<unknown>) => Promise<unknown>
}

export function activityDraft(id: string, type = '', activity: Partial<OperatedActivity> = {}): ActivityDraft {
  return {
    id,
    activityType: `${activity.activityType ?? type}`,
    blocks: jsonList(activity.content),
    media: jsonList(activity.loopImg),
    title: activity.title ?? '',
    labels: commaList(activity.lable),
    time: { start: formatTime(activity.startTime).replace(' ', 'T'), end: formatTime(activity.endTime).replace(' ', 'T') },
    address: activity.address ?? '',
    price: activity.price ?? '',
    buckleProfit: activity.buckleProfit || '',
  }
}

export function validate({ media, title, labels, time: { start, end }, address, price }: ActivityDraft) {
  return firstValidationError([
    [media.length, '请上传活动图视'],
    [title, '请填写活动标题'],
    [labels.length, '请添加活动标签'],
    [start && end, '请选择活动起止时间'],
    // An activity that has begun can't be edited or taken offline.
    [new Date(start).getTime() > serverNow(), '活动开始时间须晚于当前时间'],
    [end > start, '结束时间须晚于开始时间'],
    [address, '请填写活动地址'],
    [`${price}`, '请填写活动价格'],
  ])
}

export function activityForm({ activityType, title, media, labels, blocks, time: { start, end }, address, price, buckleProfit }: ActivityDraft): ActivityForm {
  return {
    activityType,
    title,
    loopImg: JSON.stringify(media),
    lable: labels.join(),
    content: JSON.stringify(blocks),
    startTime: new Date(start).getTime(),
    endTime: new Date(end).getTime(),
    address,
    price,
    buckleProfit,
  }
}
