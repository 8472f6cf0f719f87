import type { Numeric } from './user'

/** Web pages that the server has under a code. Share pages take the shown thing's ids as their query. */
export type PageCode
  = | 'share_1' // article: articleId
    | 'share_2' // video: videoId
    | 'share_3' // area specialty: goodsId
    | 'share_4' // mall goods: goodsId
    | 'share_5' // convenience-store goods: goodsId
    | 'share_6' // shop: storeId
    | 'share_7' // project: projectId
    | 'share_pro_1' // promotion material: refId, proId, careerId, dataId, dataType
    | 'share_career' // a seat in a business unit: groupId, selfId, role
    | 'share_ref_user' // referral: refId, refName
    | 'share_community' // apiParamsRole 2, communityId
    | 'community_sequence' // group-buy chain: activityId, shopId
    | 'agreement_movie'
    | 'login_agree'
    | 'login_policy'

/** `url` is the package, `content` what is new in it. */
export interface Version { v: string, url: string, content: string, createTime?: string }

export interface SmsRequest {
  mobile: string
  /** 1001 sign in, 1002 bind a number, 1003 change it; a settlement account's bank number: 1004 project party, 1006 merchant subject. */
  sysCode: 1001 | 1002 | 1003 | 1004 | 1006
}

/** `type` is the goods' channel. */
export interface Viewed { goodsGroupId: Numeric, goodsName: string, img: string, type: Numeric }
