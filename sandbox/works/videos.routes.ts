/*
 * Connects the video paths of the app to the rules for works and to `videoRecord`. The public feed
 * shows only public videos, while the lists by user and the single video also show authors their
 * own hidden ones. Comments come from the shared endpoints, set up for videos.
 */
import type { Numeric } from '../route'
import { get, post } from '../route'
import { commentEndpoints } from './commentEndpoints'
import { countView, deleteWorks, isPublic, isVisibleTo, saveVideo } from './works'
import { videoRecord } from './works.records'
import { worksOfUserEndpoint } from './worksOfUserEndpoint'

/**
 * Adding and editing share `saveVideo`, which tells them apart by whether the form has an id.
 */
export default [
  get('/app/video/appVideo/pageAppVideo', ({ world, visitor, input, page }) => {
    // Even the visitor's own drafts and private videos stay out of this feed. An empty area means
    // all areas.
    const { datas, ...rest } = page(world.videos.filter(video => isPublic(video) && (!input.area || video.area === input.area)))
    return { ...rest, datas: datas.map(video => videoRecord(world, video, visitor)) }
  }),
  // The data is `null` if the video was deleted.
  get('/app/video/appVideo/headAppVideoById', ({ world, visitor, input }) => {
    const video = world.videos.find(({ id }) => `${id}` === input.id)
    // Visibility is checked before the view is counted, so a refused request doesn't raise the
    // count. The record is built afterwards and includes the new view.
    return video && isVisibleTo(video, visitor) ? videoRecord(world, countView(video, visitor), visitor) : null
  }),
  worksOfUserEndpoint('/app/video/appVideo/pageUserAppVideo', 'userId', 'videos', videoRecord),
  worksOfUserEndpoint('/app/video/appVideo/pageOtherAppVideo', 'createBy', 'videos', videoRecord),
  post<Numeric[]>('/app/video/appVideo/deleteById', ({ world, user, input }) => deleteWorks(user, world.videos, input)),
  ...['addAppVideo', 'editAppVideo'].map(name =>
    post<Parameters<typeof saveVideo>[2]>(`/app/video/appVideo/${name}`, ({ world, user, input }) => saveVideo(world, user, input))),
  ...commentEndpoints('video', 'videoId', {
    list: '/app/video/appVideoComment/pageAppVideoComment',
    add: '/app/video/appVideoComment/addVideoComment',
    like: '/app/video/appVideoComment/userLike',
  }),
]
