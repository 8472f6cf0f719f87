import type { User } from '../people/users'
import type { World } from '../world'
import { get } from '../route'
import { isSeenBy } from './works'

/** What a person has made, the newest first, as far as whoever asks may see it. */
export function worksOfPerson<Kind extends 'articles' | 'videos'>(path: string, whose: 'userId' | 'createBy', kind: Kind, record: (world: World, work: World[Kind][number], user?: User) => object) {
  return get(path, ({ world, visitor, input, page }) => {
    const works: World[Kind][number][] = world[kind]
    const { datas, ...rest } = page(works
      .filter(work => `${work.userId}` === `${input[whose]}` && isSeenBy(work, visitor))
      .sort((one, other) => other.time - one.time))
    return { ...rest, datas: datas.map(work => record(world, work, visitor)) }
  })
}
