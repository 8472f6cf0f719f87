import type { Numeric } from '@/records/common'

const STATUSES: Record<string, { name: string, bgColor: string }> = {
  1: { name: '未开始', bgColor: '#c25700' },
  2: { name: '进行中', bgColor: '#e22018' },
  3: { name: '已结束', bgColor: '#757575' },
  4: { name: '已下架', bgColor: '#757575' },
}

/** Returns undefined for a missing status and for 0. */
export const statusVal = (status?: Numeric) => STATUSES[`${status}`]
