import type { GoodsCategory } from '@/records/seller'

/** Which of a shop's two levels a category belongs to, as people say it. */
export const categoryLevelName = ({ parentId }: Pick<GoodsCategory, 'parentId'>) => Number(parentId) ? '二级' : '一级'
