/*
 * Describes the tools of a management menu, in named groups, together with the access checks that
 * guard some of them. A check asks the server for the user's role, explains a refusal on the spot,
 * and resolves to whether the tool's url may be opened. The checks keep no state, so each call
 * asks again.
 */
import { toastBriefly } from '@/platform/feedback'
import { createScreenCheck } from '@/shell/stack'

/**
 * A tool without a url relies on its check to do the work; one without a check has no access
 * condition here.
 */
export interface Tool {
  name: string
  icon?: string
  url?: string
  /** Returns whether the user has access, and explains a refusal itself. */
  check?: () => Promise<boolean>
}

/** A non-empty reply means that the user has the role. */
const hasContent = (reply: unknown) => Array.isArray(reply) ? reply.length > 0 : !!reply

async function businessCheck() {
  // Taken before the request, so that a reply arriving after the user has left doesn't open a
  // dialog over another screen.
  const isStillHere = createScreenCheck()
  // An empty array means no role, while an empty object still counts as one. A failed request
  // rejects and reaches the caller as an error, not as false.
  const isMerchant = hasContent(await $API.user.checkInfo.http({ type: 2 }))
  if (!isMerchant && isStillHere())
    $toolTipBox({ content: '您还未入驻', confirmVal: '去入驻' }).then(() => $navigateToPage('/pages/mine/merchant/welfare'), () => {})
  return isMerchant
}

/**
 * Any successful reply grants access, whatever it contains; a failed request rejects instead of
 * returning false.
 */
const businessProjectCheck = () => $API.project.manage.projectIndex.http().then(() => true)

async function businessAreaCompanyCheck() {
  const isStillHere = createScreenCheck()
  const isCompany = hasContent(await $API.community.manage.companyInfo.http())
  const { SERVICE_PHONE } = $CONFIG
  if (!isCompany && isStillHere())
    $toolTipBox({ title: '您当前不是区域公司', content: `服务电话：${SERVICE_PHONE ?? '暂无'}`, confirmVal: '联系' }).then(() => $phone(SERVICE_PHONE), () => {})
  // The result doesn't wait for the dialog, so the caller gets false while it is still open.
  return isCompany
}

async function operateCommunityCheck() {
  const isProvider = hasContent(await $API.community.client.communityOperateIndex.http())
  if (!isProvider)
    toastBriefly('您不是社区服务商')
  return isProvider
}

/** These two open their screens themselves and return false. */
async function operateMeetCheck() {
  $webView($CONFIG.MEET_GZH_URL)
  return false
}
async function operateGoodsShare() {
  $switchTabPage('/pages/tabbar/higo')
  return false
}

const icon = (name: string) => `/static/mine/manageCenter/${name}.png`
const SUBJECTS = '/pages/sellerManage/subject/list'

/**
 * Names are unique just within a group: 项目 occurs in two of them, with different urls and checks.
 * The first four tools share both SUBJECTS and businessCheck, so a change to either affects them
 * together.
 */
export const GROUPS: { name: string, toolList: Tool[] }[] = [
  { name: '供应商管理', toolList: [
    { name: '电商', icon: icon('eCommerce'), url: SUBJECTS, check: businessCheck },
    { name: '餐饮', icon: icon('catering'), url: SUBJECTS, check: businessCheck },
    { name: '商超', icon: icon('supermarket'), url: SUBJECTS, check: businessCheck },
    { name: '服务', icon: icon('serve'), url: SUBJECTS, check: businessCheck },
    { name: '项目', icon: icon('project'), url: '/pages/project/manage/index/index', check: businessProjectCheck },
    { name: '地域公司', icon: icon('areaCompany'), url: '/pages/community/manage/index', check: businessAreaCompanyCheck },
  ] },
  { name: '联营业务管理', toolList: [
    { name: '项目', icon: icon('operateProject'), url: '/pages/operateCenter/project/index' },
    { name: '社区', icon: icon('operateCommunity'), url: '/pages/operateCenter/community/index', check: operateCommunityCheck },
    { name: '带货', icon: icon('resourceGoods'), url: '/pages/operateCenter/resourceGoods/index' },
    { name: '会Orlix', icon: icon('meet'), check: operateMeetCheck },
    { name: '好物分享', icon: icon('shareGoods'), check: operateGoodsShare },
    { name: '地域权益商', icon: icon('equity'), url: '/pages/mine/wealth/other/index?title=地域权益商&code=1-4&keyName=corePrice' },
  ] },
  { name: '媒体创作', toolList: [
    { name: '图文创作', icon: icon('imageText'), url: '/pages/creationImgText/index' },
    { name: '视频创作', icon: icon('video'), url: '/pages/creationVideo/index' },
    { name: '我的媒体', icon: icon('media'), url: '/pages/mine/issue/index' },
  ] },
  { name: '我的数据', toolList: [
    { name: '我的粉丝', icon: icon('fans'), url: '/pages/mine/connection/index?type=1' },
    { name: '我的客户', icon: icon('clients'), url: '/pages/mine/connection/index?type=2' },
  ] },
]
