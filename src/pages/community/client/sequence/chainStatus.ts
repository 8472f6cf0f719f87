import type { Numeric } from '@/records/user'

/** How a group purchase stands, by its status. */
const STATUSES: Record<string, { name: string, bgColor: string }> = {
  1: { name: '未开始', bgColor: '#c25700' },
  2: { name: '进行中', bgColor: '#e22018' },
  3: { name: '已结束', bgColor: '#757575' },
  4: { name: '已下架', bgColor: '#757575' },
}

/** A missing status or 0 has none. */
export const statusVal = (status?: Numeric) => STATUSES[`${status}`]
