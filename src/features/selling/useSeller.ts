/**
 * Returns the merchant and the shop whose workbench is open. Leaves the screen if none was chosen.
 *
 *     const { shopId, can } = useSeller()
 */
export function useSeller(of: 'shop' | 'subject' = 'shop') {
  const { getSellerInfo: info, getStoreId: shopId, getStoreType: shopType, checkLimit } = $store.sellerManage
  if (!info.businessId || (of === 'shop' && !shopId))
    $backPage()
  return {
    /** The merchant's id. Endpoints call it `businessId`, `moveId` or `id`, and the shop's id `shopId` or `moveShopId`. */
    businessId: info.businessId!,
    shopId,
    shopType,
    /** The merchant's record in the server's list. */
    info: info.info,
    sellerType: info.sellerType,
    staffId: info.staffId,
    isOwner: `${info.type}` === '0',
    /** Whether the user has this permission. A permission granted in one shop holds in all shops of the merchant. */
    can: (code: string) => !!checkLimit(code),
  }
}
