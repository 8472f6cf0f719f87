import type { CommentKind } from './kinds'
import type { PagedList } from '@/kit/usePagedList'
import type { Numeric } from '@/records/user'
import type { Comment } from '@/records/works'
import { oneAtATime } from '@/kit/oneAtATime'
import { endsByCount, usePagedList } from '@/kit/usePagedList'

/** The comments on a work in two levels: top ones, and under each of them all that was answered there. */
export function useComments(kind: CommentKind, work: { id: Numeric, createBy: Numeric }) {
  const below = (rootId: Numeric) => usePagedList(page => kind.list(work.id, { ...page, rootId }), { isLast: endsByCount })

  const roots = below(0)
  const answers = new Map<string, PagedList<Comment>>()

  function answersTo(root: Comment) {
    const key = `${root.id}`
    return answers.get(key) ?? answers.set(key, below(root.id)).get(key)!
  }

  /** The top comment that an answer to this one belongs under. */
  const rootOf = ({ id, rootId }: Comment) => Number(rootId) > 0 ? rootId : id

  async function add(commentContent: string, target?: Comment) {
    if (!target) {
      roots.list.value.unshift(await kind.add(work.id, { coverUserId: work.createBy, commentContent }))
      return
    }
    const rootId = rootOf(target)
    const answer = await kind.add(work.id, { coverUserId: target.userId, commentContent, parentId: target.id, rootId })
    const { list, ended } = answersTo({ ...target, id: rootId })
    // Whoever has answered without unfolding the others sees the own answer alone.
    ended.value ||= !list.value.length
    list.value.unshift(answer)
  }

  const like = oneAtATime(async (comment: Comment) => {
    const { id, isLike, likeCount } = comment
    const wasLiked = Number(isLike) === 1
    await kind.like({ id, status: isLike ?? 0 })
    comment.isLike = wasLiked ? 0 : 1
    comment.likeCount = Number(likeCount ?? 0) + (wasLiked ? -1 : 1)
  }, ({ id }) => id)

  return { roots, answersTo, add, like }
}
