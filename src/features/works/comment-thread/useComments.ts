import type { CommentKind } from './kinds'
import type { PagedList } from '@/kit/lists/usePagedList'
import type { Numeric } from '@/records/common'
import type { Comment, NewComment } from '@/records/works'
import { defineStore } from 'pinia'
import { endsByPageCount, usePagedList } from '@/kit/lists/usePagedList'
import { confirmResend } from '@/kit/saving/confirmResend'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { refreshOnError } from '@/kit/saving/refreshOnError'
import { perUserRef } from '@/store/user'

/** Texts that were refused after their input was closed, by target: what was typed for one person must not reach another. */
export const useRefusedComments = defineStore('refusedComments', () => ({ byTarget: perUserRef(() => new Map<string, string>()) }))

/** Comments have two levels: top comments, and under each of them all answers. */
export function useComments(kind: CommentKind, work: { id: Numeric, createBy: Numeric }) {
  const commentsUnder = (rootId: Numeric) => usePagedList(page => kind.list(work.id, { ...page, rootId }), { isLast: endsByPageCount })

  const roots = commentsUnder(0)
  const answers = new Map<string, PagedList<Comment>>()

  function answersTo(rootId: Numeric) {
    const key = `${rootId}`
    return answers.get(key) ?? answers.set(key, commentsUnder(rootId)).get(key)!
  }

  const rootOf = ({ id, rootId }: Comment) => Number(rootId) > 0 ? rootId : id

  const confirmAndSend = confirmResend('comment')
  async function send(comment: NewComment, list: PagedList<Comment>) {
    const post = async () => list.list.value.unshift(await kind.add(work.id, comment))
    await refreshOnError(confirmAndSend(`${work.id}/${comment.parentId ?? 0}/${comment.commentContent}`, post), list.refresh)
  }

  async function add(commentContent: string, target?: Comment) {
    if (!target)
      return send({ coverUserId: work.createBy, commentContent }, roots)
    const rootId = rootOf(target)
    const siblings = answersTo(rootId)
    const isFirst = !siblings.list.value.length
    await send({ coverUserId: target.userId, commentContent, parentId: target.id, rootId }, siblings)
    // Hides the unfold button if the other answers aren't loaded, so that only the new answer shows.
    siblings.ended.value ||= isFirst
  }

  const like = oneAtATime(async (comment: Comment) => {
    const { id, isLike, likeCount, rootId } = comment
    const list = Number(rootId) > 0 ? answersTo(rootId) : roots
    const wasLiked = Number(isLike) === 1
    await kind.like({ id, status: isLike ?? 0 }).catch(async (reason) => {
      // The next tap must start from the server's state.
      await list.refresh()
      throw reason
    })
    // The state before the tap is unknown, because the last refresh failed.
    if (list.failed.value)
      return list.refresh()
    Object.assign(list.currentRow(comment) ?? {}, { isLike: wasLiked ? 0 : 1, likeCount: Number(likeCount ?? 0) + (wasLiked ? -1 : 1) })
  }, ({ id }) => id)

  return { roots, answersTo, add, like }
}
