import { del, get, post } from '../route'

export default [
  post('/app/region/appRegionSearch', ({ world, user, input }) => {
    world.searches.unshift({ userId: user.id, name: `${input.name}` })
  }),
  get('/app/region/appRegionSearch', ({ world, user }) => world.searches.filter(({ userId }) => userId === user.id)),
  del('/app/region/appRegionSearch/deleteAll', ({ world, user }) => {
    world.searches = world.searches.filter(({ userId }) => userId !== user.id)
  }),

  get('/app/search/searchAll', () => ({ local: [], film_cinema: [], film: [], head: [], shop: [] })),
]
