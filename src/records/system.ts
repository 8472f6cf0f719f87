import type { Numeric } from './common'

/** Codes of the server's web pages. The comments list the query parameters of share pages. */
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
    | 'community_sequence' // group purchase: activityId, shopId
    | 'agreement_movie'
    | 'login_agree'
    | 'login_policy'

/** `url` is the app package, `content` the release notes. */
export interface Version { v: string, url: string, content: string, createTime?: string }

export interface SmsRequest {
  mobile: string
  /**
   * 1001 sign in, 1002 bind a number, 1003 change the number, 1004 bank account of a project party, 1006 bank
   * account of a merchant.
   */
  sysCode: 1001 | 1002 | 1003 | 1004 | 1006
}

/** `type` is the channel of the goods. */
export interface Viewed { goodsGroupId: Numeric, goodsName: string, img: string, type: Numeric }
