/*
 * Records that a user viewed a goods group, keeping one entry per user and group, with the latest
 * view in front.
 */
import { post } from '../route'

export default [
  post<{ goodsGroupId: number, goodsName: string, img: string, type: string }>('/app/shop/shopTakeNotes/addTakeNotes', ({ world, user, input }) => {
    const { goodsGroupId, goodsName, img, type } = input
    world.views = world.views.filter(view => view.userId !== user.id || view.goodsGroupId !== goodsGroupId)
    world.views.unshift({ userId: user.id, goodsGroupId, goodsName, img, type, time: world.now() })
  }),
]
