/*
 * Creates an endpoint that lists the works of one user for whoever asks. The caller chooses the
 * collection, the input field with the user's id and the function that builds each record.
 */
import type { User } from '../people/users'
import type { World } from '../world'
import { get } from '../route'
import { isVisibleTo } from './works'

/** Lists a user's works, newest first, without those that the visitor can't see. */
export function worksOfUserEndpoint<Kind extends 'articles' | 'videos'>(path: string, userKey: 'userId' | 'createBy', kind: Kind, record: (world: World, work: World[Kind][number], user?: User) => object) {
  return get(path, ({ world, visitor, input, page }) => {
    const works: World[Kind][number][] = world[kind]
    // Hidden works are removed before paging, so they leave no gaps in a page. The filtered copy
    // is sorted, not the stored list.
    const { datas, ...rest } = page(works
      .filter(work => `${work.userId}` === `${input[userKey]}` && isVisibleTo(work, visitor))
      .sort((one, other) => other.time - one.time))
    return { ...rest, datas: datas.map(work => record(world, work, visitor)) }
  })
}
