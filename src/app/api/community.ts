import type { PaymentOrder } from '@/records/checkout'
import type { IncomeQuery, Joined, Month, Numeric, Page, Paging, Sorted } from '@/records/common'
import type { Activity, ActivityCard, ActivityForm, ActivityOrder, ActivityPayment, ActivityPrice, AgentCard, AgentForm, BagLine, BagOrder, Chain, ChainCard, ChainOrder, Community, CommunityCategory, CommunityCategoryForm, CommunityGoods, CommunityGoodsDetail, CommunityIncome, CommunityOrderCreated, CommunityOrderPrice, CommunityShop, CommunityShopForm, Contact, ContactOrder, Desk, DeskState, Notice, NoticeForm, OnlineSwitch, OperatedActivity, OperatedAgent, OperatedCommunity, Place, PoolGoods, Profile, RegionalChain, RegionalChainForm, RegionalCompany, RegionalFigures, RegionalGoods, RegionalGoodsForm, RegionalOrder, Resident, ShopStock, SignedUp, SignUp, SignUpDays, SignUpOrder, SignUpRow } from '@/records/community'
import type { CommunityOrder } from '@/records/orders'
import type { Restock } from '@/records/seller'
import { del, get, getAction, post, quote, scannedEndpoint } from './endpoint'

/** Community services: for residents and the community's service provider, and for the regional company. */
export const community = {
  client: {
    nearbyCommunity: get('/app/community/communityInfo/communityInfoList', '用户端 -> 附近社区')<Paging & Place, Page<Community>>(),
    /** `type`: 1 about communities, 2 about the app. */
    sysFeedback: post('/app/sysFeedback/add', '用户端 -> 意见反馈')<{ type: Numeric, content: string }>(),
    /** `role`: 1 service provider, 2 steward, 3 member. */
    joinCommunity: post('/app/community/communityRole/add', '用户端 -> 加入社区')<{ communityInfoId: Numeric, role: Numeric }>(),
    /** This GET removes the user from the community. */
    quitCommunity: getAction('/app/community/communityRole/exitCommunity', '用户端 -> 退出社区')<{ communityInfoId: Numeric }>(),
    myCommunity: get('/app/community/communityJoin/selectCommunityUserList', '用户端 -> 我的社区')<Paging & Place, Page<Community>>(),
    communityManageUser: post('/app/community/communityJoin/add', '用户端 -> 申请成为服务商')<{ communityInfoId: Numeric }>(),
    communityShopGoodsUserList: get('/app/community/communityShopGoods/communityShopGoodsUserList', '用户端 -> 便利店商品列表')<Paging & { shopId: Numeric, storeCategoryId: Numeric }, Page<CommunityGoods>>(),
    communityShopGoodsUserById: get('/app/community/communityShopGoods/communityShopGoodsUserById', '用户端 -> 便利店商品详情')<{ id: Numeric }, CommunityGoodsDetail>(),
    communityShopGoodsUserCart: get('/app/community/communityBags/getCommunityBags', '用户端 -> 便利店购物袋列表')<{ communityShopId: Numeric }, BagLine[] | null>(),
    communityShopGoodsUserCartAdd: post('/app/community/communityBags/add', '用户端 -> 便利店添加购物袋商品')<{ communityGoodsId: Numeric, communityShopId: Numeric, number: Numeric }>(),
    communityShopGoodsUserCartDel: del('/app/community/communityBags/deleteById', '用户端 -> 便利店删除购物袋商品')<Numeric[]>(),
    communityShopGoodsUserCartClear: del('/app/community/communityBags/deleteCart', '用户端 -> 便利店清除购物袋商品')(),
    communityShopGoodsUserCartEditNum: post('/app/community/communityBags/updateBagsNum', '用户端 -> 便利店修改购物袋商品数量')<{ id: Numeric, number: Numeric }>(),
    communityShopGoodsUserOrderPrice: quote('/app/community/communityShopOrder/bagsCalculatePrice', '用户端 -> 便利店购物袋 -> 下单计算金额')<BagOrder, CommunityOrderPrice>(),
    communityShopGoodsUserOrderCreate: post('/app/community/communityShopOrder/submitOrder', '用户端 -> 便利店购物袋 -> 创建订单')<BagOrder & { remark: string }, CommunityOrderCreated>(),
    communityShopGoodsUserOrderPay: post('/app/community/communityShopOrder/payOrder', '用户端 -> 便利店购物袋/商品接龙 -> 支付订单')<{ orderNo: string, payType: Numeric }, PaymentOrder>(),
    /** `orderSource`: 2 orders of group purchases (接龙). */
    orderBuyList: get('/app/community/communityShopOrder/orderBuyList', '用户端 -> 便利店购物袋订单/商品接龙 -> 订单列表')<Paging & { orderStatus: Joined, orderSource?: 2 }, Page<CommunityOrder>>(),
    cancelOrder: post('/app/community/communityShopOrder/cancelOrder', '用户端 -> 便利店购物袋订单/商品接龙 -> 取消订单')<{ id: Numeric }>(),
    getOrderById: get('/app/community/communityShopOrder/getOrderById', '用户端 -> 便利店购物袋订单/商品接龙 -> 订单详情')<{ id: Numeric }, CommunityOrder>(),
    applyRefund: post('/app/community/communityShopRefundOrder/applyRefund', '用户端 -> 便利店购物袋订单/商品接龙 ->申请退款')<{ orderId: Numeric, remark: string }>(),
    communitySolitaireList: get('/app/community/communityCoreSolitaireInfo/communitySolitaireList', '用户端 -> 商品接龙 ->商品接龙列表')<Paging & { cityId: Numeric }, Page<ChainCard>>(),
    communitySolitaireById: get('/app/community/communityCoreSolitaireInfo/communitySolitaireById', '用户端 -> 商品接龙 -> 接龙-详情')<{ id: Numeric }, Chain>(),
    solitaireCalculatePrice: quote('/app/community/communityShopOrder/solitaireCalculatePrice', '用户端 -> 商品接龙 -> 接龙-计算金额')<ChainOrder, CommunityOrderPrice>(),
    solitaireSubmitOrder: post('/app/community/communityShopOrder/solitaireSubmitOrder', '用户端 -> 商品接龙 -> 接龙-提交订单')<ChainOrder & { buyerMobile: string, remark: string }, CommunityOrderCreated>(),
    /** `typeStatus`: 1 recent, 2 past. */
    communityActivityUser: get('/app/community/communityActivity/communityActivityUserList', '用户端 -> 红娘鹊桥/娱乐圈圈 列表')<Paging & { typeStatus: Numeric, activityType?: Numeric, communityInfoId?: Numeric, title?: string }, Page<ActivityCard>>(),
    communityActivityUserById: get('/app/community/communityActivity/communityActivityUserById', '用户端 -> 红娘鹊桥/娱乐圈圈 详情')<{ activityId: Numeric }, Activity>(),
    communityActivityUserUserList: get('/app/community/communityActivity/communityActivityEnroll', '用户端 -> 红娘鹊桥/娱乐圈圈 报名用户列表')<Paging & { activityId: Numeric }, Page<SignedUp>>(),
    communityActivityUserOrderPrice: quote('/app/community/communityActivityOrder/nowCalculatePrice', '用户端 -> 红娘鹊桥/娱乐圈圈 下单计算金额')<ActivityOrder, ActivityPrice>(),
    communityActivityUserOrderCreate: post('/app/community/communityActivityOrder/buyNowSubmitOrder', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 创建订单')<ActivityOrder, CommunityOrderCreated>(),
    communityActivityUserOrderPay: post('/app/community/communityActivityOrder/payOrder', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 支付订单')<ActivityPayment, PaymentOrder>(),
    /** `dateTime`: "2024-03". */
    communityEnrollStatistics: get('/app/community/communityActivityOrder/communityEnrollStatistics', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 我的报名日期统计')<{ dateTime: string }, SignUpDays>(),
    /** `dateActivityTime`: "2024-03-01". */
    communityEnrollList: get('/app/community/communityActivityOrder/communityEnrollList', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 我的报名活动列表')<Paging & { dateActivityTime?: string }, Page<SignUpRow>>(),
    communityEnrollDetail: get('/app/community/communityActivityOrder/communityEnrollDetail', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 我的报名活动详情')<{ activityId: Numeric }, SignUp>(),
    communityEnrollOrderDetail: get('/app/community/communityActivityOrder/communityActivityOrderById', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 我的报名活动订单详情')<{ orderId: Numeric }, SignUpOrder>(),
    /** This GET cancels the order. */
    communityEnrollCancel: getAction('/app/community/communityActivityOrder/communityActivityCancelOrder', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 取消报名的活动')<{ orderId: Numeric }>(),
    communityActivityCrowd: get('/app/community/communitySingle/selectList', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 单身档案/活动人群')<Paging & { communityInfoId: Numeric, type: Numeric, sex?: Numeric, name?: string }, Page<Profile>>(),
    communityActivityCrowdWay: get('/app/community/communitySingle/isCheck', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 单身档案/活动人群 -> 联系方式')<{ id: Numeric }, Contact>(),
    communityActivityCrowdWayOrderPrice: quote('/app/community/communitySingleOrder/nowCalculatePrice', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 单身档案/活动人群 -> 解锁联系方式计算金额')<ContactOrder, ActivityPrice>(),
    communityActivityCrowdWayOrderCreate: post('/app/community/communitySingleOrder/buyNowSubmitOrder', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 单身档案/活动人群 -> 解锁联系方式创建订单')<ContactOrder, CommunityOrderCreated>(),
    communityActivityCrowdWayOrderPay: post('/app/community/communitySingleOrder/payOrder', '用户端 -> 红娘鹊桥/娱乐圈圈 -> 单身档案/活动人群 -> 解锁联系方式支付订单')<ActivityPayment, PaymentOrder>(),
    communityWaitDone: get('/app/community/communityAgent/communityAgentListUser', '用户端 -> 委托代办 列表')<Paging & { communityInfoId: Numeric, content: string }, Page<AgentCard>>(),
    communityWaitDoneConsult: post('/app/community/communityAgentConsult/add', '用户端 -> 委托代办 咨询')<{ agentId: Numeric, communityJoinId: Numeric }>(),
    communityOperateIndex: get('/app/community/communityInfo/communityOperate', '运营中心社区 -> 主页 -> 首页')<void, OperatedCommunity[]>(),
    communityOperateScanConfirm: scannedEndpoint('/app/community/communityActivityOrder/scanConfirm', '运营中心社区 -> 红娘鹊桥/娱乐圈圈 -> 扫码核销')(),
    communityOperateDelCommunityUser: del('/app/community/communityRole/deleteById', '运营中心社区 -> 主页 -> 删除社区用户')<Numeric[]>(),
    communityOperateDataStatisticsDetail: get('/app/community/communityShopOrder/orderSettlement', '运营中心社区 -> 主页 -> 收益统计明细')<IncomeQuery & { shopId: Numeric }, Page<CommunityIncome>>(),
    storeInfo: get('/app/community/communityShop/getCommunityShop', '运营中心社区 -> 店铺 -> 店铺信息')<{ communityInfoId: Numeric }, CommunityShop | null>(),
    editStoreInfo: post('/app/community/communityShop/updateCommunityShopInfo', '运营中心社区 -> 店铺 -> 编辑店铺信息')<CommunityShopForm>(),
    goodsPoolList: get('/app/community/communityShopGoods/coreShopGoodsPoolList', '运营中心社区 -> 便利店 -> 商品池列表')<Paging & { cityId: Numeric, name: string, orderBy: '' | 'pub_hire_price desc' }, Page<PoolGoods>>(),
    supermarketGoodsType: get('/app/community/communityCoreCategory/selectList', '运营中心社区 -> 便利店 -> 商品类型列表')<{ cityId: Numeric }, CommunityCategory[]>(),
    supermarketGoodsList: get('/app/community/communityShopGoods/communityShopGoodsList', '运营中心社区 -> 便利店 -> 商品列表')<Paging & { shopId: Numeric, coreCategoryId: Numeric, goodsStatus: Numeric, name: string }, Page<ShopStock>>(),
    supermarketGoodsAdd: post('/app/community/communityShopGoods/add', '运营中心社区 -> 便利店 -> 商品池选择商品添加到便利店')<{ shopId: Numeric, goodsId: Numeric, stockNumber: Numeric }[]>(),
    /** The path is our guess: see "To agree with the server" in the README. */
    supermarketGoodsSort: post('/app/community/communityShopGoods/editGoodsSort', '运营中心社区 -> 便利店 -> 商品排序')<Sorted & { shopId: Numeric }>(),
    supermarketGoodsBelow: post('/app/community/communityShopGoods/belowShopGoods', '运营中心社区 -> 便利店 -> 商品下架')<Numeric[]>(),
    supermarketGoodsUp: post('/app/community/communityShopGoods/upCoreGoods', '运营中心社区 -> 便利店 -> 商品上架')<Numeric[]>(),
    /** `stockNumber` is the new stock, not the added amount. */
    supermarketGoodsAddNum: post('/app/community/communityShopGoods/edit', '运营中心社区 -> 便利店 -> 商品补库存')<{ id: Numeric, stockNumber: Numeric }>(),
    communityActivityAdd: post('/app/community/communityActivity/add', '运营中心社区 -> 发布活动信息 -> 红娘鹊桥/娱乐圈圈 添加')<ActivityForm & { communityJoinId: Numeric }>(),
    communityActivityEdit: post('/app/community/communityActivity/edit', '运营中心社区 -> 发布活动信息 -> 红娘鹊桥/娱乐圈圈 编辑')<(ActivityForm & { id: Numeric }) | OnlineSwitch>(),
    communityActivityDetail: get('/app/community/communityActivity/getById', '运营中心社区 -> 发布活动信息 -> 红娘鹊桥/娱乐圈圈 详情')<{ id: Numeric }, OperatedActivity>(),
    communityWaitDoneAdd: post('/app/community/communityAgent/add', '运营中心社区 -> 发布活动信息 -> 委托代办 添加')<AgentForm & { communityJoinId: Numeric }>(),
    communityWaitDoneEdit: post('/app/community/communityAgent/edit', '运营中心社区 -> 发布活动信息 -> 委托代办 编辑')<(AgentForm & { id: Numeric }) | OnlineSwitch>(),
    communityWaitDoneDetail: get('/app/community/communityAgent/getById', '运营中心社区 -> 发布活动信息 -> 委托代办 详情')<{ id: Numeric }, AgentForm>(),
    communityRegionalNoticeAdd: post('/app/community/communityNotice/add', '运营中心社区 -> 发布活动信息 -> 地域风采/社区公告 添加')<NoticeForm & { communityInfoId: Numeric }>(),
    communityRegionalNoticeEdit: post('/app/community/communityNotice/edit', '运营中心社区 -> 发布活动信息 -> 地域风采/社区公告 编辑')<(NoticeForm & { id: Numeric }) | OnlineSwitch>(),
    /** Without a page number, the reply is a list without page data. */
    communityRegionalNotice: get('/app/community/communityNotice/pageCommunityNotice', '运营中心社区 -> 发布活动信息 -> 地域风采/社区公告 列表')<{ communityInfoId: Numeric, status: Numeric } & Partial<Paging & Desk & DeskState>, Page<Notice> | Notice[]>(),
    communityRegionalNoticeDetail: get('/app/community/communityNotice/getById', '运营中心社区 -> 发布活动信息 -> 地域风采/社区公告 详情')<{ id: Numeric }, Notice>(),
    orderStatistics: get('/app/community/communityShopOrder/orderStatistics', '运营中心社区 -> 订单及服务 -> 订单数量统计')<{ shopId: Numeric, startTime?: string, endTime?: string }, Partial<Record<'treatOrderCount' | 'pickUpOrderCount' | 'runOrderCount' | 'contactCount', Numeric>>>(),
    orderSellList: get('/app/community/communityShopOrder/orderSellList', '运营中心社区 -> 订单及服务 -> 便利店铺/接龙-订单列表')<Paging & Desk & DeskState & { orderSource?: 2 }, Page<CommunityOrder>>(),
    /** The path is our guess: see "To agree with the server" in the README. */
    scanConfirm: scannedEndpoint('/app/community/communityShopOrder/scanConfirm', '运营中心社区 -> 订单及服务 -> 便利店铺/接龙-扫码核销')(),
    refuseOrder: post('/app/community/communityShopOrder/refuseOrder', '运营中心社区 -> 订单及服务 -> 便利店铺/接龙-拒绝接单')<{ id: Numeric }>(),
    takeOrder: post('/app/community/communityShopOrder/takeOrder', '运营中心社区 -> 订单及服务 -> 便利店铺/接龙-接单')<{ id: Numeric }>(),
    stockOrder: post('/app/community/communityShopOrder/stockOrder', '运营中心社区 -> 订单及服务 -> 便利店铺/接龙-备货完成')<{ id: Numeric }>(),
    activityOrderList: get('/app/community/communityActivity/communityActivityList', '运营中心社区 -> 订单及服务 -> 红娘鹊桥/娱乐圈圈 列表')<Paging & Desk & DeskState & { activityType: Numeric }, Page<OperatedActivity>>(),
    /** `status`: 10 not checked in yet, 20 checked in. */
    activityOrderListDetail: get('/app/community/communityActivity/communityActivityEnrollDetail', '运营中心社区 -> 订单及服务 -> 红娘鹊桥/娱乐圈圈 报名详情')<Paging & { activityId: Numeric, status: 10 | 20 }, Page<Resident>>(),
    waitDoneOrderAgentList: get('/app/community/communityAgent/communityAgentList', '运营中心社区 -> 订单及服务 -> 待办服务 列表')<Paging & Desk & DeskState, Page<OperatedAgent>>(),
    waitDoneOrderAgentContact: post('/app/community/communityAgentConsult/edit', '运营中心社区 -> 订单及服务 -> 待办服务 联系')<{ id: Numeric, isContact: 2 }>(),
    /** `isContact`: 1 not contacted yet, 2 contacted. */
    waitDoneOrderAgentContactList: get('/app/community/communityAgentConsult/communityAgentConsultList', '运营中心社区 -> 订单及服务 -> 待办服务 联系列表')<Paging & { agentId: Numeric, isContact: 1 | 2 }, Page<Resident>>(),
  },

  manage: {
    companyInfo: get('/app/community/communityCoreGoodsGroup/selectCoreInfo', '区域公司信息')<void, RegionalCompany[]>(),
    companyDataStatistics: get('/app/community/communityShopOrder/coreDataIndex', '区域公司数据统计')<Month & { cityId: Numeric }, RegionalFigures>(),
    goodsTypeList: get('/app/community/communityCoreCategory/selectList', '区域公司商品类型列表')<{ cityId: Numeric, name: string }, CommunityCategory[]>(),
    goodsTypeAdd: post('/app/community/communityCoreCategory/addCategory', '区域公司商品类型添加')<CommunityCategoryForm>(),
    goodsTypeEdit: post('/app/community/communityCoreCategory/updateCategory', '区域公司商品类型编辑')<CommunityCategoryForm & { id: Numeric }>(),
    goodsTypeDel: post('/app/community/communityCoreCategory/deleteCategory', '区域公司商品类型删除')<Numeric[]>(),
    goodsTypeSort: post('/app/community/communityCoreCategory/editStoreCategorySort', '区域公司商品类型排序')<Sorted & { cityId: Numeric }>(),
    goodsAdd: post('/app/community/communityCoreGoodsGroup/addGoods', '区域公司商品添加')<RegionalGoodsForm>(),
    goodsEdit: post('/app/community/communityCoreGoodsGroup/updateGoods', '区域公司商品编辑')<RegionalGoodsForm>(),
    goodsList: get('/app/community/communityCoreGoodsGroup/selectShopGoodsList', '区域公司商品列表')<Paging & { cityId: Numeric, coreCategoryId: Numeric, goodsStatus: Numeric, name: string }, Page<RegionalGoods>>(),
    goodsDetail: get('/app/community/communityCoreGoodsGroup/editShopSelectGoodsById', '区域公司商品详情')<{ id: Numeric }, RegionalGoods>(),
    belowGoods: post('/app/community/communityCoreGoodsGroup/belowCoreGoods', '区域公司商品下架')<Numeric[]>(),
    upGoods: post('/app/community/communityCoreGoodsGroup/upCoreGoods', '区域公司商品山架')<Numeric[]>(),
    goodsSort: post('/app/community/communityCoreGoodsGroup/editGoodsSort', '区域公司商品排序')<Sorted & { cityId: Numeric }>(),
    goodsBatchAddNumber: post('/app/community/communityCoreGoodsGroup/shopBatchAddNumber', '区域公司商品批量补库存')<{ ids: Numeric[], stockNumber: Numeric }>(),
    oneAddNumber: post('/app/community/communityCoreGoodsGroup/shopUpdateSpec', '区域公司商品单个补库存')<Restock[]>(),
    sequenceGoodsPoolList: get('/app/community/communityCoreGoodsGroup/selectShopGoodsList', '区域公司接龙商品池列表')<Paging & { cityId: Numeric, goodsStatus: 0, name: string }, Page<RegionalGoods>>(),
    sequenceGoodsList: get('/app/community/communityCoreSolitaireInfo/communityCoreSolitaireInfo', '区域公司接龙商品列表')<Paging & { cityId: Numeric, name: string, status: Numeric }, Page<RegionalChain>>(),
    sequenceGoodsDetail: get('/app/community/communityCoreSolitaireInfo/selectById', '区域公司接龙商品详情')<{ id: Numeric }, RegionalChain>(),
    sequenceGoodsAdd: post('/app/community/communityCoreSolitaireInfo/add', '区域公司接龙商品添加')<RegionalChainForm>(),
    sequenceGoodsEdit: post('/app/community/communityCoreSolitaireInfo/edit', '区域公司接龙商品编辑')<RegionalChainForm | OnlineSwitch>(),
    orderList: get('/app/community/communityCoreOrder/orderList', '订单列表')<Paging & { cityId: Numeric, orderStatus: Numeric }, Page<RegionalOrder>>(),
    mateOrder: post('/app/community/communityShopOrder/mateOrder', '已配货')<{ id: Numeric }>(),
  },
}
