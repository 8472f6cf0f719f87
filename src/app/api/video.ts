import type { Numeric, Page, Paging } from '@/records/common'
import type { Comment, NewComment, Video, VideoForm } from '@/records/works'
import { get, post } from './endpoint'

/** Short videos and their comments. */
export const video = {
  videoList: get('/app/video/appVideo/pageAppVideo', '视频列表')<Paging & { type: 2, area: string }, Page<Video>>(),
  videoDetail: get('/app/video/appVideo/headAppVideoById', '视频详情')<{ id: Numeric }, Video | null>(),
  addVideo: post('/app/video/appVideo/addAppVideo', '添加视频')<VideoForm>(),
  editVideo: post('/app/video/appVideo/editAppVideo', '编辑视频')<VideoForm & { id: Numeric }>(),
  delVideo: post('/app/video/appVideo/deleteById')<Numeric[]>(),
  videoCommentList: get('/app/video/appVideoComment/pageAppVideoComment', '视频评论列表')<Paging & { videoId: Numeric, rootId: Numeric }, Page<Comment>>(),
  addVideoComment: post('/app/video/appVideoComment/addVideoComment', '添加视频评论')<NewComment & { videoId: Numeric }, Comment>(),
  /** Toggles the like. `status` is the current state. */
  videoCommentLike: post('/app/video/appVideoComment/userLike', '视频评论点赞')<{ id: Numeric, status: Numeric }>(),
}
