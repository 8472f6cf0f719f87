import type { Page, Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import type { Comment, NewComment } from '@/records/works'
import { formatTime } from '@/app/time'

/** What differs between the comments on articles and those on videos. */
export interface CommentKind {
  /** `rootId` 0 asks for the top comments, any other for the answers to that one. */
  list: (workId: Numeric, page: Paging & { rootId: Numeric }) => Promise<Page<Comment>>
  add: (workId: Numeric, comment: NewComment) => Promise<Comment>
  like: (like: { id: Numeric, status: Numeric }) => Promise<unknown>
  time: (comment: Comment) => string
  /** A tap on a writer's picture opens that person's page. */
  hasHomes?: boolean
  prompt: string
  send: string
  sent: string
  unfold: string
  empty: string
  loading?: string
  /** On a button; without one, the next page comes by itself. */
  more?: string
}

export const ARTICLE: CommentKind = {
  list: (contentId, page) => $API.article.articleCommentList.http(page.rootId ? page : { ...page, contentId }),
  add: (contentId, comment) => $API.article.articleAddComment.http({ contentId, ...comment }),
  like: $API.article.articleCommentLike.http,
  time: ({ createTime }) => createTime,
  hasHomes: true,
  prompt: '说点什么吧',
  send: '发送',
  sent: '发布成功',
  unfold: '-展开-',
  empty: '暂无评论',
  loading: '加载中...',
  more: '点击加载更多',
}

export const VIDEO: CommentKind = {
  list: (videoId, page) => $API.video.videoCommentList.http({ ...page, videoId }),
  add: (videoId, comment) => $API.video.addVideoComment.http({ videoId, ...comment }),
  like: $API.video.videoCommentLike.http,
  time: ({ createTime }) => formatTime(createTime),
  prompt: '说点什么吧~',
  send: '发布',
  sent: '发送成功',
  unfold: '—展开—',
  empty: '没有相关评论',
}
