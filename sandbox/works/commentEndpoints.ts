/*
 * Creates the list, add and like endpoints for the comments of one kind of work, so articles and
 * videos can share them under different paths. `workKey` names the input field that holds the
 * work's id. Listing and adding both answer with `commentRecord`, while a like only changes
 * `likedBy` and returns no data.
 */
import type { Comment } from './works'
import { find, get, post } from '../route'
import { addComment } from './works'
import { commentRecord } from './works.records'

/** Endpoints for comments in two levels: newest top comments first, replies in order of time. */
export function commentEndpoints(contentKind: Comment['contentKind'], workKey: 'contentId' | 'videoId', paths: { list: string, add: string, like: string }) {
  return [
    get(paths.list, ({ world, visitor, input, page }) => {
      const rootId = Number(input.rootId)
      // With `rootId` 0, the rows are the top comments of one work. With any other root, the
      // thread alone decides and the work's id isn't compared. Filtering also makes a new array,
      // so sorting leaves `world.comments` in its order.
      const rows = world.comments
        .filter(comment => comment.contentKind === contentKind && comment.rootId === rootId && (rootId || `${comment.contentId}` === `${input[workKey]}`))
        .sort((one, other) => rootId ? one.time - other.time : other.time - one.time)
      const { datas, ...rest } = page(rows)
      return { ...rest, datas: datas.map(comment => commentRecord(world, comment, visitor)) }
    }),
    post(paths.add, ({ world, user, input }) => commentRecord(world, addComment(world, user, contentKind, input[workKey], input as never), user)),
    post(paths.like, ({ world, user, input: { id } }) => {
      // A second like from the same user takes the first one back, so each user is in `likedBy` at
      // most once.
      const { likedBy } = find(world.comments, id, '评论')
      if (likedBy.includes(user.id))
        likedBy.splice(likedBy.indexOf(user.id), 1)
      else
        likedBy.push(user.id)
    }),
  ]
}
