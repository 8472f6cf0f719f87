import type { Viewed } from '@/records/system'
import { post } from './endpoint'

/** The goods that the user has viewed. */
export const historyRecord = {
  addHistoryRecord: post('/app/shop/shopTakeNotes/addTakeNotes', '添加浏览记录')<Viewed>(),
}
