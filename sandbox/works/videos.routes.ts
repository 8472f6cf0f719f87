import type { Numeric } from '../route'
import { get, post } from '../route'
import { commentEndpoints } from './commentEndpoints'
import { countView, deleteWorks, isPublic, isSeenBy, saveVideo } from './works'
import { videoRecord } from './works.records'
import { worksOfPerson } from './worksOfPerson'

export default [
  get('/app/video/appVideo/pageAppVideo', ({ world, visitor, input, page }) => {
    const { datas, ...rest } = page(world.videos.filter(video => isPublic(video) && (!input.area || video.area === input.area)))
    return { ...rest, datas: datas.map(video => videoRecord(world, video, visitor)) }
  }),
  // Nothing where it is gone.
  get('/app/video/appVideo/headAppVideoById', ({ world, visitor, input }) => {
    const video = world.videos.find(({ id }) => `${id}` === input.id)
    return video && isSeenBy(video, visitor) ? videoRecord(world, countView(video, visitor), visitor) : null
  }),
  worksOfPerson('/app/video/appVideo/pageUserAppVideo', 'userId', 'videos', videoRecord),
  worksOfPerson('/app/video/appVideo/pageOtherAppVideo', 'createBy', 'videos', videoRecord),
  post<Numeric[]>('/app/video/appVideo/deleteById', ({ world, user, input }) => deleteWorks(user, world.videos, input)),
  ...['addAppVideo', 'editAppVideo'].map(name =>
    post<Parameters<typeof saveVideo>[2]>(`/app/video/appVideo/${name}`, ({ world, user, input }) => saveVideo(world, user, input))),
  ...commentEndpoints('video', 'videoId', {
    list: '/app/video/appVideoComment/pageAppVideoComment',
    add: '/app/video/appVideoComment/addVideoComment',
    like: '/app/video/appVideoComment/userLike',
  }),
]
