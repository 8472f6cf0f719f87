/*
 * Hands the shared invitation feature what it needs to invite someone to help run a community: the
 * target page and its query, the pictures, and the community's name, place and member count.
 */
import type { OperatedCommunity } from '@/records/community'
import { shareInvitation } from '@/features/sharing/shareInvitation'

/**
 * An empty icon also falls back to the default picture, because || rejects empty text as well as
 * null.
 */
export function inviteSteward({ id, communityName, fullName, communityNum }: OperatedCommunity) {
  return shareInvitation({
    page: 'share_community',
    query: { apiParamsRole: 2, communityId: id },
    cardTitle: '快来加入我的社区吧，共同运营，共同收益！',
    thumbnail: '/static/commonUse/share/community-wxImg.png',
    background: '/static/commonUse/share/community-poster-bg.png',
    name: communityName,
    place: fullName,
    photo: $store.user.userInfo.icon || '/static/commonIcon/article-default-img.png',
    seat: { x: 328, y: 436, size: 56 },
    level: { color: '#BF77FF', ground: 'rgba(219, 178, 255, 0.2)' },
    counts: [[communityNum, '社区成员']],
  })
}
