/**
 * The merchant and, in a shop's back office, the shop whose workbench is open. Who comes here without having
 * chosen one is led back.
 *
 *     const { shopId, can } = useSeller()
 */
export function useSeller(of: 'shop' | 'subject' = 'shop') {
  const { getSellerInfo: info, getStoreId: shopId, getStoreType: shopType, checkLimit } = $store.sellerManage
  if (!info.businessId || (of === 'shop' && !shopId))
    $backPage()
  return {
    /** The merchant subject's id; endpoints know it as `businessId`, `moveId` or `id`, and the shop's as `shopId` or `moveShopId`. */
    businessId: info.businessId!,
    shopId,
    shopType,
    /** The subject as the server listed it. */
    info: info.info,
    sellerType: info.sellerType,
    staffId: info.staffId,
    isOwner: `${info.type}` === '0',
    /** Whether a button shows: a right granted in one shop holds in all of the subject's. */
    can: (code: string) => !!checkLimit(code),
  }
}
