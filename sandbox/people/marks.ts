/*
 * Keeps what users collect, like and forward in one list, `world.marks`, and who follows whom in
 * `world.follows`. Callers name an item by the app's numeric type and an id; these are translated
 * to a content kind and a text id both when writing and when searching. Counts add a seeded number
 * to the stored marks, so a count can exceed the users on record.
 */
import type { Numeric } from '../route'
import type { World } from '../world'
import type { User } from './users'
import { HOUR } from '../time'
import { seededMarkCount } from '../works/works'

/** The kinds of content that users can mark. */
type ContentKind = 'article' | 'video' | 'area' | 'mall' | 'supermarket' | 'store' | 'project' | 'material'

/**
 * The numbers depend on the action: 4 is `area` when collecting but `mall` when forwarding. A type
 * therefore has no meaning without its action.
 */
export const CONTENT_KINDS: Record<Mark['action'], Record<number, ContentKind>> = {
  collect: { 1: 'article', 2: 'video', 4: 'area', 5: 'mall', 6: 'store', 7: 'supermarket', 8: 'project' },
  like: { 1: 'article', 2: 'video' },
  forward: { 1: 'article', 2: 'video', 3: 'area', 4: 'mall', 5: 'supermarket', 6: 'store', 7: 'project', 8: 'material' },
}

/** A user collects, likes or has forwarded an item. */
export interface Mark {
  id: number
  action: 'collect' | 'like' | 'forward'
  userId: number
  contentKind: ContentKind
  /**
   * Kept as text because the app may send a number or a string. Shops and goods could share an id,
   * so compare it together with `contentKind`.
   */
  contentId: string
  time: number
}

interface MarkTarget { type: Numeric, contentId: Numeric }

export function marksOn(world: World, action: Mark['action'], { type, contentId }: MarkTarget) {
  const contentKind = CONTENT_KINDS[action][Number(type)]
  return world.marks.filter(mark => mark.action === action && mark.contentKind === contentKind && mark.contentId === `${contentId}`)
}

/** Counts the marks, including seeded counts without users. */
export function countMarks(world: World, action: Mark['action'], target: MarkTarget) {
  const { type, contentId } = target
  return seededMarkCount(world, { action, contentKind: CONTENT_KINDS[action][Number(type)], contentId: `${contentId}` }) + marksOn(world, action, target).length
}

/**
 * Doesn't look for an existing mark, so forwarding an item twice counts twice. `toggleMark` does
 * the check for the actions that can be undone.
 */
export function addMark(world: World, user: User, action: Mark['action'], { type, contentId }: MarkTarget, time = world.now()) {
  world.marks.push({ id: world.nextId(), action, userId: user.id, contentKind: CONTENT_KINDS[action][Number(type)], contentId: `${contentId}`, time })
}

/** Adds the user's mark or removes it. */
export function toggleMark(world: World, user: User, action: Mark['action'], target: MarkTarget) {
  const existing = marksOn(world, action, target).find(({ userId }) => userId === user.id)
  if (existing)
    world.marks.splice(world.marks.indexOf(existing), 1)
  else
    addMark(world, user, action, target)
}

export function isFollowing(world: World, userId: number, followedId: number) {
  return world.follows.some(follow => follow.userId === userId && follow.followedId === followedId)
}

/** 0 doesn't follow, 1 follows, 2 both follow each other. */
export function followState(world: World, user: User | undefined, other: number) {
  if (!user || !isFollowing(world, user.id, other))
    return 0
  // Reached only if the user follows the other, so a one-sided follow by the other person gives 0.
  return isFollowing(world, other, user.id) ? 2 : 1
}

/** Lets the first user collect, like and forward items of every kind. */
export function seedMarks(world: World) {
  const itemsOf = (contentKind: ContentKind): { id: number }[] => {
    if (contentKind === 'article' || contentKind === 'video')
      return world[`${contentKind}s`].slice(2, 8)
    if (contentKind === 'store')
      return world.shops.slice(7, 11)
    // Takes the third to eighth goods of a kind, but only two for materials, which come from the
    // `project` goods.
    return world.goods.filter(({ kind }) => kind === (contentKind === 'material' ? 'project' : contentKind)).slice(2, contentKind === 'material' ? 4 : 8)
  }
  // Needs the users, works, shops and goods to be in `world` already. Within each kind, the marks
  // lie 27 hours apart: the first is 27 hours old, the second 54.
  for (const action of ['collect', 'like', 'forward'] as const) {
    for (const [type, contentKind] of Object.entries(CONTENT_KINDS[action]))
      itemsOf(contentKind).forEach(({ id }, index) => addMark(world, world.users[0], action, { type, contentId: id }, world.now() - (index + 1) * 27 * HOUR))
  }
}
