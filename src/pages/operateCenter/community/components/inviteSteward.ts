import type { PosterElement } from '@/app/share'
import type { OperatedCommunity } from '@/records/community'
import { fromHere } from '@/shell/stack'

type Text = Extract<PosterElement, { type: 'text' }>

function text(content: string | number | undefined, x: number, y: number, width: number, height: number, size: number, look: Partial<Text> = {}): Text {
  return { type: 'text', content, x, y, width, height, size, color: '#333', align: 'left', lineHeight: size, ellipsis: true, ...look }
}

/** Invites somebody to help in a community. */
export async function inviteSteward({ id, communityName, fullName, communityNum }: OperatedCommunity) {
  const { icon, nickName, vipName } = $store.user.userInfo
  const isStillHere = fromHere()
  const address = await $API.sysConfig.shareUrl.http({ code: 'share_community' })
  const href = $urlEncode({ apiParamsRole: 2, communityId: id }, address)
  const photo = icon || '/static/commonIcon/article-default-img.png'
  const card = { type: 0, title: '快来加入我的社区吧，共同运营，共同收益！', href, imageUrl: '/static/commonUse/share/community-wxImg.png' }
  if (!isStillHere())
    return
  $share({
    page: { title: '成员邀请' },
    canvas: { width: 710, height: 1300 },
    qrCode: { x: 516, y: 972, size: 160, qrCodeText: href },
    poster: [
      { type: 'image', url: '/static/commonUse/share/community-poster-bg.png', x: 0, y: 0, width: 710, height: 1300, radius: 20 },
      text(communityName, 24, 24, 662, 44, 32, { bold: true }),
      text(fullName, 24, 80, 662, 44, 28, { color: '#999' }),
      { type: 'image', url: photo, x: 24, y: 140, width: 120, height: 120, radius: 60 },
      text(nickName, 164, 148, 214, 44, 36),
      { type: 'fill', x: 164, y: 216, width: 168, height: 48, color: 'rgba(219, 178, 255, 0.2)', radius: 24 },
      text(vipName, 250, 228, 148, 28, 32, { color: '#BF77FF', align: 'center', lineHeight: 28 }),
      text(communityNum || '0', 638, 148, 106, 36, 36, { align: 'center' }),
      text('社区成员', 638, 230, 106, 24, 24, { color: '#999', align: 'center' }),
      { type: 'image', url: photo, x: 328, y: 436, width: 56, height: 56, radius: 28 },
    ],
    wx: card,
    pyq: card,
  })
}
