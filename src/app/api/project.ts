import type { OrderGroup, PaymentOrder } from '@/records/checkout'
import type { Joined, Month, Named, Numeric, Page, Paging } from '@/records/common'
import type { NewShipment, ProjectOrder, ProjectRefund, ProjectRefundPreview, ProjectSellerRefund, ProjectSellerRefundRow, RefundAgain, RefundDecision, RefundRequest } from '@/records/orders'
import type { BusinessUnit, Dividend, Earned, JointHome, Listing, ListingCard, ListingForm, MaterialQuery, Materials, PartyMessage, ProfitRow, Project, ProjectAccount, ProjectBuyNow, ProjectCard, ProjectCategory, ProjectFigures, ProjectParty, ProjectPermission, ProjectPrice, ProjectSale, ProjectStaff, Redeemed, RunFigures, RunProject, SeatQuery, SendPlace, SendPlaceNames, Settlement, SettlementRow, Shares, UnitFounder, UnitMember, UnitProject, UnitRegion, Venue, Wages, WorkbenchHome } from '@/records/projects'
import type { Freight, FreightForm, WithdrawalInfo, WithdrawalReceipt, WithdrawalRow } from '@/records/seller'
import { get, getAction, post, quote, scannedEndpoint } from './endpoint'

/** Projects: buying and joint operation, and the project party's workbench. */
export const project = {
  client: {
    projectTypeList: get('/app/project/projectCategory/selectList', '项目分类列表')<void, ProjectCategory[]>(),
    projectList: get('/app/project/projectInfoGroup/projectInfoGroupList', '项目列表')<Paging & { projectCategoryId: Numeric }, Page<ProjectCard>>(),
    projectDetail: get('/app/project/projectInfoGroup/projectInfoGroupById', '项目详情')<{ id: Numeric }, Project>(),
    addCareerProject: post('/app/project/projectInfoGroup/addCareerProject', '项目联营')<{ projectId: Numeric }>(),
    projectBusinessSchoolList: get('/app/project/projectBusinessSchool/projectBusinessSchoolList', '场景参观')(),
    nowCalculatePrice: quote('/app/project/projectOrder/nowCalculatePrice', '立即购买->计算金额')<ProjectBuyNow, ProjectPrice>(),
    buyNowSubmitOrder: post('/app/project/projectOrder/buyNowSubmitOrder', '立即购买->下单')<ProjectBuyNow & { remark: string }, OrderGroup>(),
    /** `id` is the id of an order, or the `groupOrderCode` of a new one. */
    payOrder: post('/app/project/projectOrder/payOrder', '立即购买->支付')<{ id: Numeric, payType: Numeric }, PaymentOrder>(),
    orderBuyList: get('/app/project/projectOrder/orderBuyList', '我的-订单列表->买家订单列表')<Paging & { orderStatus: Joined }, Page<ProjectOrder>>(),
    cancelOrder: post('/app/project/projectOrder/cancelOrder', '我的-订单列表->买家取消订单')<{ id: Numeric }>(),
    confirmOrder: post('/app/project/projectOrder/confirmOrder', '我的-订单列表->确认收货')<{ id: Numeric }>(),
    getBuyOrderById: get('/app/project/projectOrder/getBuyOrderById', '我的-订单列表->买家详情')<{ id: Numeric }, ProjectOrder>(),
    /** The path is our guess: see "To agree with the server" in the README. */
    updateOrderAddress: post('/app/project/projectOrder/updateOrderAddress', '我的-订单列表->修改地址')<{ id: Numeric, buyerAddressId: Numeric }>(),
    refundOrderList: get('/app/project/projectRefundOrder/refundOrderList', '我的-订单列表-售后列表')<Paging & { orderStatus: Joined }, Page<ProjectOrder>>(),
    applyRefund: post('/app/project/projectRefundOrder/applyRefund', '我的-订单列表-申请退款')<RefundRequest>(),
    applyRefundInfo: get('/app/project/projectRefundOrder/applyRefundInfo', '我的-订单列表-申请退款详情-整单')<{ orderId: Numeric }, ProjectRefundPreview>(),
    applyRefundGoodsInfo: get('/app/project/projectRefundOrder/applyRefundGoodsInfo', '我的-订单列表-申请退款详情-单商品')<{ orderGoodsId: Numeric }, ProjectRefundPreview>(),
    refundOrderInfo: get('/app/project/projectRefundOrder/refundOrderInfo', '我的-订单列表-退款详情')<{ refundOrderId: Numeric }, ProjectRefund>(),
    reApplyRefund: post('/app/project/projectRefundOrder/reApplyRefund', '我的-订单列表-再次申请退款')<RefundAgain>(),
    projectRunIndex: get('/app/projectRun/projectRunIndex', '项目联营->运营中心首页')<void, JointHome>(),
    joinIndex: get('/app/joint/joinIndex', '项目联营->总分润统计')<Month, Earned>(),
    /** `divType`: 1 management, 2 sales, 3 service, 4 director, 5 performance, 6 monthly dividend. */
    joinIndexType: get('/app/joint/joinIndexType', '项目联营->分润类型明细')<Paging & Month & { divType: Numeric }, { total?: Earned, page?: Page<ProfitRow> }>(),
    joinWagesInfo: get('/app/joint/joinWagesInfo', '项目联营->绩效明细金额统计')<Month, Earned>(),
    joinWagesInfoPage: get('/app/joint/joinWagesInfoPage', '项目联营->绩效明细')<Paging & Month, Page<Wages>>(),
    joinBonusInfo: get('/app/joint/joinBonusInfo', '项目联营->分红明细')<Month, Dividend>(),
    careerCreateMinePage: get('/app/projectRun/careerCreateMinePage', '项目联营->我组建的事业部')<Paging & { text: string }, Page<BusinessUnit>>(),
    careerJoinMinePage: get('/app/projectRun/careerJoinMinePage', '项目联营->我加入的事业部')(),
    careerClose: post('/app/projectRun/careerClose', '项目联营-关闭事业部')<{ id: Numeric }>(),
    careerEdit: post('/app/projectRun/careerCreate', '项目联营-编辑事业部')<{ id: Numeric, careerName: string }>(),
    careerProjectPage: get('/app/projectRun/careerProjectPage', '项目联营-事业部项目分页列表')<Paging & { careerId: Numeric }, Page<UnitProject>>(),
    careerUserInfo: get('/app/projectRun/careerUserInfo', '项目联营-事业部成员信息')<SeatQuery, UnitMember>(),
    /** `date`: "2024-03". */
    careerUserData: get('/app/projectRun/careerUserData', '项目联营-事业部成员 项目和分润数据')<SeatQuery & { date: string }, RunFigures>(),
    careerUserClear: post('/app/projectRun/careerUserClear', '项目联营-事业部成员 踢出成员')<SeatQuery>(),
    careerIndex: get('/app/projectRun/careerIndex', '项目联营-创建事业部-查询当前人信息')<void, UnitFounder>(),
    careerCity: get('/app/projectRun/careerCity', '项目联营-创建事业部-区域列表')<void, UnitRegion[]>(),
    careerCreate: post('/app/projectRun/careerCreate', '项目联营-创建事业部')<{ careerName: string, cityId: Numeric, deedUrl: string }>(),
    runProInfo: get('/app/project/runProInfo', '项目联营-项目详情')<{ careerId: Numeric, proId: Numeric }, RunProject>(),
    runMedia: get('/app/project/runMedia', '项目联营-项目素材')<MaterialQuery, Materials>(),
    /** `date`: "2024-03". */
    runData: get('/app/project/runData', '项目联营-运营数据分析')<{ careerId: Numeric, proId: Numeric, date: string }, RunFigures>(),
  },

  manage: {
    projectIndex: get('/app/project/projectIndex', '工作台')<void, WorkbenchHome>(),
    projectMineIndex: get('/app/project/projectSquareInfo/projectMineIndex', '我的首页信息')<void, ProjectParty>(),
    projectDataIndex: get('/app/project/projectDataIndex', '数据明细首页')<Month, ProjectFigures>(),
    projectDataIndexPage: get('/app/project/projectDataIndexPage', '数据明细统计分页')<Paging & Month & { state: 0 }, Page<ProjectSale>>(),
    updateProjectInfo: post('/app/project/projectSquareInfo/updateProjectInfo', '项目方信息修改')<{ name: string, logo: string }>(),
    proSysMsg: get('/app/project/msg/proSysMsg', '系统消息')<Paging, Page<PartyMessage>>(),
    settlementInfo: get('/app/project/projectSquareInfo/settlementInfo', '结算管理->主页信息')<void, Settlement>(),
    accountInfo: get('/app/project/projectSquareInfo/accountInfo', '结算管理->账户信息')<void, ProjectAccount>(),
    addAccount: post('/app/project/projectSquareInfo/addAccount', '结算管理->添加账户')<ProjectAccount & { smsCode: string }>(),
    settlementLog: get('/app/project/projectSquareInfo/settlementLog', '结算管理->结算列表')<Paging & Month, Page<SettlementRow>>(),
    takeLog: get('/app/project/projectSquareInfo/takeLog', '结算管理->提现列表')<Paging & Month, Page<WithdrawalRow>>(),
    takeInfo: get('/app/project/projectSquareInfo/takeInfo', '结算管理->提现详情')<void, WithdrawalInfo>(),
    take: post('/app/project/projectSquareInfo/take', '结算管理->提现')<{ money: Numeric }, WithdrawalReceipt>(),
    runShop: get('/app/project/projectSquareInfo/runShop', '营业管理->到店体验查询')<void, Venue | null>(),
    runShopUpdate: post('/app/project/projectSquareInfo/runShopUpdate', '营业管理->到店体验编辑')<Venue>(),
    runShopSendAddr: get('/app/project/projectSquareInfo/runShopSendAddr', '营业管理->物流配送地址查询')<void, (SendPlace & SendPlaceNames) | null>(),
    runShopSendAddrUpdate: post('/app/project/projectSquareInfo/runShopSendAddrUpdate', '营业管理->物流配送地址编辑')<SendPlace>(),
    runShopFastTempList: get('/app/project/projectSquareInfo/runShopFastTempList', '营业管理->配送模板查询')<void, Freight[]>(),
    /** An empty `id` creates a new template. */
    runShopFastTempUp: post('/app/project/projectSquareInfo/runShopFastTempUp', '营业管理->配送模板编辑')<FreightForm & { id: Numeric }>(),
    runShopFastTempDel: post('/app/project/projectSquareInfo/runShopFastTempDel', '营业管理->配送模板删除')<Numeric[]>(),
    projectUserList: get('/app/projectUser/projectUserList', '员工管理->员工列表')<void, ProjectStaff[]>(),
    projectUserMenu: get('/app/projectUser/projectUserMenu', '员工管理->员工权限列表')<void, ProjectPermission[]>(),
    projectAddUser: post('/app/projectUser/projectAddUser', '员工管理->添加员工')<{ id?: Numeric, name: string, mobile: string, menuIds: Numeric[] }>(),
    projectDelUser: post('/app/projectUser/projectDelUser', '员工管理->删除员工')<Numeric[]>(),
    /** `sha`: 0 awaiting review, 1 on sale, 2 off sale. */
    projectInfoPage: get('/app/project/projectInfo/projectInfoPage', '项目管理->项目列表')<Paging & { sha: Numeric, text: string }, Page<ListingCard>>(),
    projectInfoId: get('/app/project/projectInfo/projectInfoId', '项目管理->项目详情')<{ id: Numeric }, Listing>(),
    projectInfoAdd: post('/app/project/projectInfo/projectInfoAdd', '项目管理->编辑项目')<ListingForm>(),
    projectSysRatio: get('/app/project/projectRoleDiv/info', '项目管理->项目平台默认各种比例')<{ code: 'vip' }, Shares & { month: Numeric }>(),
    /** Adds `stock` pieces to a spec. */
    projectInfoStockAdd: post('/app/project/projectInfo/projectInfoStockAdd', '项目管理->补库存')<{ id: Numeric, stock: Numeric }>(),
    projectInfoDown: post('/app/project/projectInfo/projectInfoDown', '项目管理->下架')<{ id: Numeric }>(),
    projectInfoUp: post('/app/project/projectInfo/projectInfoUp', '项目管理->上架')<{ id: Numeric }>(),
    projectInfoCategory: get('/app/project/projectInfo/projectInfoCategory', '项目管理->项目分类')<void, Named[]>(),
    projectInfoLable: get('/app/project/projectInfo/projectInfoLable', '项目管理->项目标签')<Paging & { name: string }, Named[]>(),
    orderSellList: get('/app/project/projectOrder/orderSellList', '订单管理->卖家订单')<Partial<Paging> & { projectSquareId: Numeric, orderStatus: Numeric, qrCodeAndTep?: string, orderNoAndTep?: string }, Page<ProjectOrder>>(),
    paymentOrder: post('/app/project/projectOrder/paymentOrder', '订单管理->确认补款')<{ id: Numeric }>(),
    addDispatchBill: post('/app/project/projectDispatchBill/addDispatchBill', '订单管理->发货')<NewShipment>(),
    getOrderById: get('/app/project/projectOrder/getOrderById', '订单管理->发货')<{ id: Numeric }, ProjectOrder>(),
    scanConfirm: getAction('/app/project/projectOrder/scanConfirm', '项目管理->手动核码')<{ qrCode: string }, Redeemed>(),
    scanCode: scannedEndpoint('/app/project/projectOrder/scanConfirm', '扫码核销')<Redeemed>(),
    sellerRefundOrderList: get('/app/project/projectRefundOrder/sellerRefundOrderList', '退款售后列表')<Paging & { projectSquareId: Numeric, refundStatus?: Numeric }, Page<ProjectSellerRefundRow>>(),
    sellerRefundOrderInfo: get('/app/project/projectRefundOrder/sellerRefundOrderInfo', '退款售后详情')<{ refundOrderid: Numeric }, ProjectSellerRefund>(),
    sellerRefund: post('/app/project/projectRefundOrder/sellerRefund', '退款售后同意拒绝')<RefundDecision>(),
  },
}
