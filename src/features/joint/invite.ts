/*
 * Builds the link, the chat card and the drawn poster for one seat, then hands all three to
 * `$share`. The link carries the unit, the inviter and the role, and the same address goes into
 * the QR code and the card. Poster elements are placed by absolute coordinates on a 710 by 1300
 * canvas.
 */
import type { PosterElement, ShareParams } from '@/app/share'
import type { BusinessUnit } from '@/records/projects'
import type { Numeric } from '@/records/user'
import { fromHere } from '@/shell/stack'
import { tierOf } from './tiers'

type Text = Extract<PosterElement, { type: 'text' }>

/**
 * `look` is spread last, so it overrides the defaults: the level's name keeps a line height of 28
 * even at size 32.
 */
function text(content: Numeric | undefined, x: number, y: number, width: number, height: number, size: number, look: Partial<Text> = {}): Text {
  return { type: 'text', content, x, y, width, height, size, color: '#333', align: 'left', lineHeight: size, ellipsis: true, ...look }
}
/**
 * A radius of half the size makes the picture round: 120 gives 60.
 */
const image = (url: string, x: number, y: number, size: number): PosterElement => ({ type: 'image', url, x, y, width: size, height: size, radius: size / 2 })

/** Invites somebody into a free seat. On the screen of a unit's projects the inviter's level has more room. */
export async function invite({ careerId, careerName, city = '', corpName = '', usersNum, projectNum }: BusinessUnit, role: number, isWide = false) {
  const { id, icon = '', nickName, vipName, vipCode } = $store.user.getUserInfo
  const tier = tierOf(vipCode)
  // Taken before the request, because the user may leave while it runs; the check after it then
  // ends without sharing.
  const isStillHere = fromHere()
  const address = await $API.sysConfig.shareUrl.http({ code: 'share_career' })
  const href = $urlEncode({ groupId: careerId, selfId: id, role }, address)
  const card = { type: 0, title: '快来加入我的事业部吧，共同联营，共同收益！', href, imageUrl: '/static/operateCenter/project/BU-edit-bj.png' }
  // `center` is the x of a centred text and lies near the middle of the pill, which starts at 164:
  // 164 + 214 / 2 = 271, against 272. Change both together.
  const level = isWide ? { center: 272, width: 182, size: 28, pill: 214 } : { center: 250, width: 148, size: 32, pill: 168 }
  const centred = { align: 'center' } as const
  if (!isStillHere())
    return
  $share({
    page: { title: '成员邀请' },
    canvas: { width: 710, height: 1300 },
    qrCode: { x: 516, y: 972, size: 160, qrCodeText: href },
    poster: [
      { type: 'image', url: '/static/commonUse/share/projectBU-bg.png', x: 0, y: 0, width: 710, height: 1300, radius: 20 },
      text(careerName, 24, 24, 662, 44, 32, { bold: true }),
      text(`${city} · ${corpName}`, 24, 80, 662, 44, 28, { color: '#999' }),
      image(icon, 24, 140, 120),
      text(nickName, 164, 148, 214, 44, 36),
      { type: 'fill', x: 164, y: 216, width: level.pill, height: 48, color: tier.shareVipSignColor, radius: 24 },
      text(vipName, level.center, 228, level.width, 28, level.size, { ...centred, color: tier.fontColor, lineHeight: 28 }),
      text(`${usersNum || 0}`, 472, 148, 106, 36, 36, centred),
      text('联营成员', 472, 230, 106, 24, 24, { ...centred, color: '#999' }),
      text(`${projectNum || 0}`, 638, 148, 106, 36, 36, centred),
      text('联营项目', 638, 230, 106, 24, 24, { ...centred, color: '#999' }),
      image(icon, 290, 370, 132),
    ],
    wx: card,
    pyq: card,
  } satisfies ShareParams)
}
