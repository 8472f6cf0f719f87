import type { Numeric } from '../route'
import type { World } from '../world'
import type { User } from './users'
import { HOUR } from '../time'
import { seededMarkCount } from '../works/works'

/** What people can follow or forward. The app numbers the kinds differently for the two. */
type Thing = 'article' | 'video' | 'area' | 'mall' | 'supermarket' | 'store' | 'project' | 'material'

export const CODES: Record<Mark['how'], Record<number, Thing>> = {
  collect: { 1: 'article', 2: 'video', 4: 'area', 5: 'mall', 6: 'store', 7: 'supermarket', 8: 'project' },
  like: { 1: 'article', 2: 'video' },
  forward: { 1: 'article', 2: 'video', 3: 'area', 4: 'mall', 5: 'supermarket', 6: 'store', 7: 'project', 8: 'material' },
}

/** Somebody likes, follows or has forwarded something. */
export interface Mark {
  id: number
  how: 'collect' | 'like' | 'forward'
  userId: number
  what: Thing
  contentId: string
  time: number
}

interface Asked { type: Numeric, contentId: Numeric }

export function marksOn(world: World, how: Mark['how'], { type, contentId }: Asked) {
  const what = CODES[how][Number(type)]
  return world.marks.filter(mark => mark.how === how && mark.what === what && mark.contentId === `${contentId}`)
}

/** How many people in all, those before this world included. */
export function countMarks(world: World, how: Mark['how'], asked: Asked) {
  const { type, contentId } = asked
  return seededMarkCount(world, { how, what: CODES[how][Number(type)], contentId: `${contentId}` }) + marksOn(world, how, asked).length
}

export function addMark(world: World, user: User, how: Mark['how'], { type, contentId }: Asked, time = world.now()) {
  world.marks.push({ id: world.nextId(), how, userId: user.id, what: CODES[how][Number(type)], contentId: `${contentId}`, time })
}

/** Sets or takes back what a person thinks of something, whatever the app believed it to be. */
export function toggleMark(world: World, user: User, how: Mark['how'], asked: Asked) {
  const held = marksOn(world, how, asked).find(({ userId }) => userId === user.id)
  if (held)
    world.marks.splice(world.marks.indexOf(held), 1)
  else
    addMark(world, user, how, asked)
}

export function follows(world: World, userId: number, followedId: number) {
  return world.follows.some(follow => follow.userId === userId && follow.followedId === followedId)
}

/** 0 not at all, 1 one way, 2 each other. */
export function followState(world: World, user: User | undefined, other: number) {
  if (!user || !follows(world, user.id, other))
    return 0
  return follows(world, other, user.id) ? 2 : 1
}

/** Lets the first person have followed, liked and passed on some of everything. */
export function seedMarks(world: World) {
  const some = (what: Thing): { id: number }[] => {
    if (what === 'article' || what === 'video')
      return world[`${what}s`].slice(2, 8)
    if (what === 'store')
      return world.shops.slice(7, 11)
    return world.goods.filter(({ kind }) => kind === (what === 'material' ? 'project' : what)).slice(2, what === 'material' ? 4 : 8)
  }
  for (const how of ['collect', 'like', 'forward'] as const) {
    for (const [type, what] of Object.entries(CODES[how]))
      some(what).forEach(({ id }, index) => addMark(world, world.users[0], how, { type, contentId: id }, world.now() - (index + 1) * 27 * HOUR))
  }
}
