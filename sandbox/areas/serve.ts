import { get } from '../route'

const DAY = 86_400_000

export default [
  /** Services can be booked from today on, for a week. */
  get('/app/ShopSerC/serCDate', ({ world }) => {
    const today = new Date(world.now()).setHours(0, 0, 0, 0)
    return Array.from({ length: 7 }, (_, index) => ({ time: today + index * DAY }))
  }),
]
