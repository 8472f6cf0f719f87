import type { World } from '../world'
import type { User } from './users'
import { refuse } from '../route'

/** Starts a face check. The simulated face service sets `passed` later. */
export function openFaceCheck(world: World, user: User, name: string, idCard: string) {
  if (!name || !/^\d{17}[\dX]$/i.test(idCard))
    refuse('姓名或身份证号有误')
  const id = world.nextId()
  world.faceChecks.push({ id, userId: user.id, name, idCard, passed: false })
  return { orderNo: `${id}`, appId: 'sandbox', nonce: crypto.randomUUID(), userId: `${user.id}`, sign: 'sandbox', licence: 'sandbox', faceId: `F${id}` }
}
