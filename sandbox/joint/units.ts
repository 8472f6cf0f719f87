import type { Goods } from '../goods/goods'
import type { Order } from '../orders/orders'
import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import { linesWithoutRefund } from '../orders/refunds'
import { PEOPLE } from '../people/people.seed'
import { PROJECTS } from '../projects/projects.seed'
import { find, refuse } from '../route'
import { DAY } from '../time'
import { changeBalance } from '../wallet/wallets'

/** Members who run projects together. Roles: 1 manager, 2 service, 3 sales, 4 director. */
export interface BusinessUnit {
  id: number
  name: string
  cityId: number
  founderId: number
  /** 1 founded by a member, 2 created by the platform. */
  origin: 1 | 2
  seats: { userId: number, role: number, time: number }[]
  projects: { projectId: number, time: number }[]
  isClosed?: boolean
}

export function seedUnits(now: number): BusinessUnit[] {
  const seat = (person: number, role: number, days: number) => ({ userId: PEOPLE[person].id, role, time: now - days * DAY })
  const firstProjects = (count: number) => PROJECTS.slice(0, count).map(({ id }, index) => ({ projectId: id, time: now - (90 - index) * DAY }))
  return [
    { id: 9601, name: '西湖生活事业部', cityId: 330100, founderId: PEOPLE[0].id, origin: 1, seats: [seat(0, 1, 200), seat(4, 4, 180), seat(5, 3, 60)], projects: firstProjects(4) },
    { id: 9602, name: '系统赠送事业部', cityId: 330100, founderId: PEOPLE[0].id, origin: 2, seats: [seat(0, 1, 120)], projects: [] },
    { id: 9603, name: '一起做点小事', cityId: 330100, founderId: PEOPLE[4].id, origin: 1, seats: [seat(4, 1, 300), seat(0, 2, 150)], projects: firstProjects(2) },
  ]
}

export const openUnitsOf = (world: World, user: User) => world.units.filter(({ seats, isClosed }) => !isClosed && seats.some(({ userId }) => userId === user.id))

/** The share of each sale by role, in percent. */
const PROFITS: Record<number, [title: string, percent: number]> = { 1: ['管理分润', 3], 2: ['服务分润', 2], 3: ['销售分润', 4], 4: ['总监分润', 1] }

/** Pays the members of all units that run the project. */
export function shareProfit(world: World, order: Order) {
  for (const { price, count, goodsId } of linesWithoutRefund(world, order)) {
    const units = world.units.filter(({ projects, isClosed }) => !isClosed && projects.some(({ projectId }) => projectId === goodsId))
    for (const { userId, role } of units.flatMap(({ seats }) => seats)) {
      const [title, percent] = PROFITS[role]
      changeBalance(world, find(world.users, userId), 'projectPrice', Math.round(price * count * percent / 100), title)
    }
  }
}

/** The number of units that run a project, including the seeded number. */
export const countUnits = (world: World, { id, project }: Goods) => project!.jointNum + world.units.filter(({ projects }) => projects.some(({ projectId }) => projectId === id)).length

export function findUnit(world: World, id: Numeric | undefined) {
  return world.units.find(unit => `${unit.id}` === `${id}`) ?? refuse('事业部不存在')
}

/** Each role has one seat, and a user can have only one seat in a unit. */
export function takeSeat(world: World, user: User, unitId: Numeric | undefined, role: number) {
  const unit = findUnit(world, unitId)
  if (unit.isClosed || ![1, 2, 3].includes(role) || unit.seats.some(seat => seat.role === role))
    refuse('该席位已有成员')
  if (unit.seats.some(({ userId }) => userId === user.id))
    refuse('您已经是该事业部成员')
  unit.seats.push({ userId: user.id, role, time: world.now() })
  return unit
}

/** Adds the project to all units that the user founded. Creates a unit if the user has none. */
export function joinProject(world: World, user: User, projectId: number) {
  const time = world.now()
  const own = world.units.filter(({ founderId, isClosed }) => founderId === user.id && !isClosed)
  if (!own.length) {
    own.push({ id: world.nextId(), name: `${user.nickName}的事业部`, cityId: 330100, founderId: user.id, origin: 2, seats: [{ userId: user.id, role: 1, time }], projects: [] })
    world.units.push(...own)
  }
  own.filter(({ projects }) => !projects.some(project => project.projectId === projectId)).forEach(({ projects }) => projects.push({ projectId, time }))
}
