import type { Deduction, PaymentOrder } from '@/records/checkout'
import type { Named, Numeric, Page, Paging } from '@/records/common'
import type { BoundAccount, Company, CreditLevel, FaceCheck, Followed, Forwarded, Friend, Invitee, Kept, KeptQuery, LibraryFile, LogDay, LogRow, PeopleQuery, PersonCounts, ProfileForm, Referrer, SignInWeek, Toggle, VipOffer, VipPrice, VipPurchase, Wallet, Withdrawal, WithdrawalAccount } from '@/records/person'
import type { UserInfo } from '@/records/user'
import type { LikedWork, OwnArticle, OwnVideo } from '@/records/works'
import { del, endpoint, get, getAction, post, quote } from './endpoint'

/** The user's account: profile, checks, contacts, collections and money. */
export const user = {
  setMobile: post('/app/user/setUserMobile', '修改手机号')<{ mobile: string, code: string }>(),
  getUserInfo: get('/app/user/userinfo', '用户信息')<{ userid: Numeric }, UserInfo>(),
  tepUserInfo: get('/app/user/tepUser', '手机号查询用户（部分）信息')<{ tep: string }, Pick<UserInfo, 'realName' | 'nickName'> | null>(),
  setUserinfo: post('/app/user/setUserinfo', '修改用户信息')<ProfileForm>(),
  userCancel: post('/app/user/userCancel', '注销用户')(),
  bgList: get('/app/user/appUserBack')<void, { url: string }[]>(),
  likeTag: get('/app/user/appTagLike/getTagLike', '标签列表')<void, (Named & { icon?: string })[]>(),
  signIn: post('/app/data/appUserSign/save', '签到')(),
  signInList: get('/app/data/appUserSign/selectList', '签到列表')<void, SignInWeek>(),
  rechargeAmountList: endpoint('get')('/app/pay/appRechargeConfig/selectList', '金额列表')<void, { id: Numeric, price: Numeric }[]>(),
  rechargeAmount: post('/app/pay/appRechargeOrder/userRecharge', '充值')<{ price: Numeric, payType: Numeric }, PaymentOrder>(),
  buyVips: get('/app/user/buyVips', '会员购买列表')<void, VipOffer[]>(),
  buyVipInfo: quote('/app/user/buyVipInfo', '会员支付详情')<{ vipid: Numeric, dePrices: Deduction[] }, VipPrice>(),
  buyVipRecord: get('/app/user/buyVipRecord', '会员购买记录')<Paging, Page<VipPurchase>>(),
  buyVip: post('/app/user/buyVip', '购买会员')<{ vipid: Numeric, vipType: Numeric, dePrices: Deduction[], payType: Numeric }, PaymentOrder>(),
  /** Returns a value only if the user has passed the check. `type` 2 is the check of a company. */
  checkInfo: get('/app/user/getCheckInfo', '企业认证/实名认证-查询校验')<{ type: Numeric }>(),
  checkFace: get('/app/user/checkFace', '实名认证-获取认证参数')<{ idCard: string, name: string }, FaceCheck>(),
  checkFaceFinish: post('/app/user/checkFaceFinish', '实名认证-认证')<{ orderNo: string }>(),
  preBindCompany: getAction('/app/user/preBindCompany', '企业认证-预绑定')<{ name: string }, Company>(),
  checkCompany: post('/app/user/checkPersionApp', '企业认证-获取认证参数')<{ idcard: string }, FaceCheck>(),
  checkCompanyFinish: post('/app/user/checkPersionAppFinish', '企业认证-认证')<{ orderNo: string }>(),
  shareCheckPersion: post('/app/user/shareCheckPersion', '企业认证-法人校验H5分享')<{ idcard: string }, { h5: string, orderNo: string }>(),
  gettjr: get('/app/userRef/userRefInfo', '我的人脉-获取我的推荐人')<void, Referrer | null>(),
  /** `type`: 1 fans, 2 clients. */
  getuserSubrefPage: get('/app/userRef/userSubrefPage', '我的人脉-我的邀请')<Paging & { type: 1 | 2 }, Page<Invitee>>(),
  userRefBind: post('/app/userRef/userRefBind', '我的人脉-添加推荐人')<{ id: Numeric }>(),
  userRefUnbind: getAction('/app/userRef/userRefUnbind', '我的人脉-解绑推荐人')(),
  userByMobile: get('/app/userRef/userByMobile', '我的人脉-搜索手机号')<{ mobile: string }, UserInfo | null>(),
  addFile: post('/app/head/headToolImgDO/addHeadToolImg', '添加文件')<{ type: string, imgUrl: string }[], LibraryFile[]>(),
  getFile: get('/app/head/headToolImgDO/pageHeadToolImg', '查询文件')<Paging & { type: string }, Page<LibraryFile>>(),
  delFile: del('/app/head/headToolImgDO/deleteHeadToolImg', '删除文件')<Numeric[]>(),
  getOtherHomeImgText: get('/app/head/headContent/pageOtherHeadContent', '他人主页-图文')<Paging & { createBy: Numeric }, Page<OwnArticle>>(),
  getOtherHomeVideo: get('/app/video/appVideo/pageOtherAppVideo', '他人主页-视频')<Paging & { createBy: Numeric }, Page<OwnVideo>>(),
  /** `type`: 1 articles, 2 videos. */
  getHomeLike: get('/app/space/appUserLike/pageUserList', '个人主页-点赞的图文和视频')<Paging & { userId: Numeric, type: 1 | 2 }, Page<LikedWork>>(),
  getHomeCollect: get('/app/space/appUserCollect/pageUserList', '个人主页-收藏的图文和视频')<Paging & { userId: Numeric, type: 2 }, Page<LikedWork>>(),
  getFriendList: get('/app/space/appUserSpace/getFriendList', '个人主页-好友')<Paging & PeopleQuery, Page<Friend>>(),
  getFollowList: get('/app/space/appUserSpace/getFollowList', '个人主页-关注')<Paging & PeopleQuery, Page<Friend>>(),
  getHomeCount: get('/app/space/appUserSpace/getCount', '人脉资源数量')<{ userId: Numeric }, PersonCounts>(),
  getHomeImgText: get('/app/head/headContent/pageUserHeadContent', '我发布的-图文')<Paging & { userId: Numeric }, Page<OwnArticle>>(),
  getHomeVideo: get('/app/video/appVideo/pageUserAppVideo', '我发布的-视频')<Paging & { userId: Numeric }, Page<OwnVideo>>(),
  getFansList: get('/app/space/appUserSpace/getFansList', '个人主页-粉丝')<Paging & PeopleQuery, Page<Friend>>(),
  /** Toggles following. `getFollow` returns the current state. */
  followUser: post('/app/user/follow/addUserFollow', '关注用户')<{ quiltUserId: Numeric }>(),
  /** 0 means that the user doesn't follow. */
  getFollow: get('/app/space/appUserSpace/getFollow', '是否关注用户')<{ userId: Numeric }, Numeric>(),
  getFollowUserList: get('/app/space/appUserSpace/getFollowList', '关注用户列表')<Paging & PeopleQuery & { typeS: 'user' }, Page<Friend>>(),
  /** Toggles collecting. `isFollowData` returns the current state. */
  followData: post('/app/space/appUserCollect/addUserCollect', '关注资源')<Followed & Toggle>(),
  /** 1 means that the user has collected it. */
  isFollowData: get('/app/space/appUserCollect/getCollectYn', '是否关注资源')<Followed, Numeric>(),
  followDataNum: get('/app/space/appUserCollect/getCollectCount', '关注资源数量')<Followed, Numeric>(),
  followDataList: get('/app/space/appUserCollect/pageUserList', '关注资源列表')<Paging & KeptQuery, Page<Kept>>(),
  forwardData: post('/app/space/appUserForward/addUserForward', '转发资源')<Forwarded & Toggle>(),
  isForwardData: get('/app/space/appUserForward/geForwardYn', '是否转发资源')<Forwarded, Numeric>(),
  forwardDataNum: get('/app/space/appUserForward/getForwardCount', '转发资源数量')<Forwarded, Numeric>(),
  forwardDataList: get('/app/space/appUserForward/pageUserList', '转发资源列表')<Paging & KeptQuery, Page<Kept>>(),
  getUserMoney: get('/app/userTake/userMoneyIndex', '用户余额-首页')<void, Wallet>(),
  getUserWithdrawalList: get('/app/userTake/takeMoneyLogPage', '用户余额-提现记录-分页')<Paging, Page<Withdrawal>>(),
  getUserMoneylogList: get('/app/money/moneyLog', '用户余额-余额变动记录(财务明细)-分页')<Paging & LogDay & { wallType: 1, type?: Numeric, code?: Numeric }, Page<LogRow>>(),
  bindWithdrawInfoList: get('/app/userTake/userTakeList', '用户余额-绑定提现账户列表')<void, BoundAccount[]>(),
  weixinOpenId: post('/app/login/getOpenId', '用户余额-获取微信openId')<{ code: string }, string>(),
  bindAccount: post('/app/userTake/bindBankCard', '用户余额-绑定提现账户')<WithdrawalAccount>(),
  unBindAccount: post('/app/userTake/unbindWalletAccount', '用户余额-解绑提现账户')<{ id: Numeric }>(),
  userWithdraw: post('/app/userTake/userTake', '用户提现')<{ money: Numeric, cardId: Numeric }, { time: Numeric, money: Numeric, orderNo: string }>(),
  wealthType: get('/app/userTake/userMoneyIndexV2', '除了余额、团购之外 其余财务的账户类型')<{ type: Numeric }, Pick<Wallet, 'moneyLogTypes'>>(),
  wealthTypeLog: get('/app/money/moneyLogType', '除了余额、团购之外 其余财务的明细')<Paging & LogDay & { wallTypeS?: Numeric, type?: Numeric, code?: Numeric }, Page<LogRow>>(),
  groupLog: get('/app/money/communityMoneyLog', '团购明细')<Paging & LogDay, Page<LogRow>>(),
  creditUpIndex: get('/app/user/creditUpIndex', '信用升级-首页')<void, { credit?: Numeric, vips?: CreditLevel[] }>(),
  creditUp: post('/app/user/creditUp', '信用升级-升级')<{ vipCode: string, payType?: Numeric }, PaymentOrder>(),
  creditRepay: post('/app/user/creditRepay', '信用升级-还款')<void | { payType: Numeric }, PaymentOrder>(),
}
