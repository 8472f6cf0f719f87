import type { Numeric, Page, Paging } from '@/records/common'
import type { Comment, NewComment } from '@/records/works'
import { formatTime } from '@/app/time'

/** The differences between comments on articles and on videos. */
export interface CommentKind {
  /** `rootId` 0 lists the top comments, any other the answers to that comment. */
  list: (workId: Numeric, page: Paging & { rootId: Numeric }) => Promise<Page<Comment>>
  add: (workId: Numeric, comment: NewComment) => Promise<Comment>
  like: (like: { id: Numeric, status: Numeric }) => Promise<unknown>
  time: (comment: Comment) => string
  /** A tap on an author's picture opens the author's profile. */
  hasProfiles?: boolean
  prompt: string
  send: string
  sent: string
  unfold: string
  empty: string
  loading?: string
  /** Label of a button that loads the next page. Without it, the next page loads on scroll. */
  more?: string
}

export const ARTICLE: CommentKind = {
  list: (contentId, page) => $API.article.articleCommentList.http(page.rootId ? page : { ...page, contentId }),
  add: (contentId, comment) => $API.article.articleAddComment.http({ contentId, ...comment }),
  like: $API.article.articleCommentLike.http,
  time: ({ createTime }) => createTime,
  hasProfiles: true,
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
