/*
 * Turns a user's details and a web address into a poster with a QR code, and opens it.
 * `shareReferral` fetches the address inside the `openShare` callback, so the loading indicator
 * covers that request.
 */
import type { PosterElement, ShareParams } from '@/app/share'
import type { UserInfo } from '@/records/user'
import { openShare } from './openShare'

/**
 * The phone line stays at 654 even without a name line at 606. The distance of 48 leaves a gap of
 * 4 below the height of 44.
 */
const line = (content: string, y: string): PosterElement => ({ type: 'text', x: '200', y, width: '370', height: 44, content, size: '32', color: '#fff', align: 'left', lineHeight: '44', bold: false, ellipsis: true })

/** The QR code contains the id of the inviter. A missing name or phone number has no line. */
export function referralPoster({ id, realName, nickName, mobile }: Partial<UserInfo>, address: string): ShareParams {
  return {
    qrCode: { x: '194', y: '242', size: '320', qrCodeText: $urlEncode({ refId: id, refName: realName || nickName }, address) },
    canvas: { width: '710', height: '1066' },
    poster: [
      { type: 'image', x: '0', y: '0', width: '710', height: '1066', url: '/static/commonUse/share/connection.png', radius: '0' },
      ...realName || nickName ? [line(realName ? `姓名：${realName}` : `昵称：${nickName}`, '606')] : [],
      ...mobile ? [line(`电话：${mobile}`, '654')] : [],
    ],
    wx: { type: 2 },
    pyq: { type: 2 },
  }
}

export function shareReferral() {
  return openShare(async () => referralPoster($userInfo(), await $API.sysConfig.shareUrl.http({ code: 'share_ref_user' })))
}
