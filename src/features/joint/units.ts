import type { BusinessUnit } from '@/records/projects'
import { sameId } from '@/app/api/readers'
import { handover } from '@/kit/screen/handover'

/** Names of the seats by role number. */
export const roleList: Record<string, string | undefined> = { 1: '管理', 2: '服务', 3: '销售', 4: '运营总监' }

export type Seat = BusinessUnit['users'][0]

/** Returns undefined for a free seat. */
export const findSeat = ({ users }: BusinessUnit, role: number): Seat | undefined => users?.find(user => sameId(user.role, role))

/** Passes the unit to the screen with all of its projects. */
export const moreProjectBUInfo = handover<BusinessUnit>('more-project-BU-Info')

/** Opens the member's screen, where the unit's manager can remove the member. The seat is then free. */
export async function openMember(unit: BusinessUnit, { id: userid, role }: Seat) {
  const query = { careerId: unit.careerId, userid, role, manageUserId: findSeat(unit, 1)?.id ?? '' }
  if (!await $askPage($urlEncode(query, '/pages/operateCenter/project/mineBU/member')))
    return
  const users = unit.users.filter(({ id }) => !sameId(id, userid))
  Object.assign(unit, { users, usersNum: users.length })
}

export function openProject(careerId: BusinessUnit['careerId'], proId: string | number) {
  return $navigateToPage($urlEncode({ careerId, proId }, '/pages/operateCenter/project/projectDetail/index'))
}
