/*
 * Turns a unit and the signed-in user into the data of an invitation and leaves the link, the
 * drawing and the sharing to `shareInvitation`.
 */
import type { BusinessUnit } from '@/records/projects'
import { shareInvitation } from '@/features/sharing/shareInvitation'
import { vipTier } from './tiers'

/** Shares an invitation to a free seat. `isWide` leaves more room for the inviter's level. */
export function inviteToSeat({ careerId, careerName, city, corpName, usersNum, projectNum }: BusinessUnit, role: number, isWide = false) {
  const { id, icon, vipCode } = $store.user.getUserInfo
  // A missing or unknown `vipCode` gets the colours of `vip1`.
  const { fontColor, shareVipSignColor } = vipTier(vipCode)
  // If `isWide` is false, its spread adds no keys, so `level` holds just the two colours.
  return shareInvitation({
    page: 'share_career',
    query: { groupId: careerId, selfId: id, role },
    cardTitle: '快来加入我的事业部吧，共同联营，共同收益！',
    thumbnail: '/static/operateCenter/project/BU-edit-bj.png',
    background: '/static/commonUse/share/projectBU-bg.png',
    name: careerName,
    place: $arrEmptyFilter([city, corpName]).join(' · '),
    photo: icon,
    seat: { x: 290, y: 370, size: 132 },
    level: { color: fontColor, ground: shareVipSignColor, ...isWide && { pill: 214, center: 272, width: 182, size: 28 } },
    counts: [[usersNum, '联营成员'], [projectNum, '联营项目']],
  })
}
