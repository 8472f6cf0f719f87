import { get, post } from './endpoint'

/** Short videos and their comments. */
export const video = {
  videoList: get('/app/video/appVideo/pageAppVideo', '视频列表')(),
  videoDetail: get('/app/video/appVideo/headAppVideoById', '视频详情')(),
  addVideo: post('/app/video/appVideo/addAppVideo', '添加视频')(),
  editVideo: post('/app/video/appVideo/editAppVideo', '编辑视频')(),
  delVideo: post('/app/video/appVideo/deleteById')(),
  videoCommentList: get('/app/video/appVideoComment/pageAppVideoComment', '视频评论列表')(),
  addVideoComment: post('/app/video/appVideoComment/addVideoComment', '添加视频评论')(),
  videoCommentLike: post('/app/video/appVideoComment/userLike', '视频评论点赞')(),
}
