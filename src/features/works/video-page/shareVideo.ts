/*
 * Shares a video as a poster with its title and cover, and takes the new forward count from the
 * server's reply after a forward.
 */
import type { Video } from '@/records/works'
import { contentPoster } from '@/features/sharing/contentPoster'
import { sharePoster } from '@/features/sharing/sharePoster'

/**
 * Subtracting 70, half the icon's height, puts its middle at 92 + height / 2: a height of 400
 * gives y = 222.
 */
const playIcon = (height: number) => [{ type: 'image' as const, url: '/static/commonIcon/pause.png', x: 285, y: 92 + height / 2 - 70, width: 140, height: 140, radius: 20 }]

export function shareVideo(video: Video) {
  const { id, createBy, title, coverImg } = video
  const updateForwardCount = async () => video.forwardCount = await $API.user.forwardDataNum.http({ type: 2, contentId: id })
  return sharePoster(
    { type: 2, contentId: id, coverId: createBy, page: 'share_2', query: { videoId: id }, picture: coverImg || video.video + $videoPoster(), onForward: updateForwardCount },
    posterData => contentPoster({ title: '视频分享', name: title || '视频分享', cover: playIcon }, posterData),
  )
}
