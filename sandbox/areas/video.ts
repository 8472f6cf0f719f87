/*
 * Serves videos: a page of them, a single one, saving under two names, and the comment endpoints
 * that `comments` builds. Records are made for the visitor who asks.
 */
import { isPublic, isSeenBy, saveVideo } from '../books/works'
import { videoRecord } from '../records/works'
import { get, post } from '../route'
import { comments } from './comments'

export default [
  get('/app/video/appVideo/pageAppVideo', ({ world, visitor, input, page }) => {
    // The filter runs before `page`, so a page is cut from matching videos alone; without an area
    // all public ones match.
    const { datas, ...rest } = page(world.videos.filter(video => isPublic(video) && (!input.area || video.area === input.area)))
    return { ...rest, datas: datas.map(video => videoRecord(world, video, visitor)) }
  }),
  // Nothing where it is gone.
  get('/app/video/appVideo/headAppVideoById', ({ world, visitor, input }) => {
    // Ids are compared as text. A video that the visitor may not see gives null, just like a
    // missing one.
    const video = world.videos.find(({ id }) => `${id}` === input.id)
    return video && isSeenBy(video, visitor) ? videoRecord(world, video, visitor) : null
  }),
  ...['addAppVideo', 'editAppVideo'].map(name =>
    post<Parameters<typeof saveVideo>[2]>(`/app/video/appVideo/${name}`, ({ world, user, input }) => saveVideo(world, user, input))),
  ...comments('video', 'videoId', {
    list: '/app/video/appVideoComment/pageAppVideoComment',
    add: '/app/video/appVideoComment/addVideoComment',
    like: '/app/video/appVideoComment/userLike',
  }),
]
