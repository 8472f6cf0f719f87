/*
 * Names a category's level; a missing, zero or "0" parent means 一级.
 */
import type { GoodsCategory } from '@/records/seller'

export const categoryLevelName = ({ parentId }: Pick<GoodsCategory, 'parentId'>) => Number(parentId) ? '二级' : '一级'
