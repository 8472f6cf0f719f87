import type { Page } from '@/records/common'
import type { ShelfGoods } from '@/records/goods'
import { ref, shallowRef, watch } from 'vue'
import { sortByPrice } from '@/features/goods/cheapestSpec'
import { useFollow } from '@/features/people/useFollow'
import { contentPoster } from '@/features/sharing/contentPoster'
import { sharePoster } from '@/features/sharing/sharePoster'
import { BAGS } from '@/features/shops/bags'
import { useShelf } from '@/features/shops/useShelf'
import { useShopBag } from '@/features/shops/useShopBag'
import { textOfFirstPage } from '@/kit/lists/textOfFirstPage'
import { useRecord } from '@/kit/loading/useRecord'
import { onReturn } from '@/kit/loading/useReloadOnReturn'

export type ShopFront = ReturnType<typeof useShopFront>

/** A shop that sends parcels, named by the screen's address. How its goods are laid out is the screen's affair. */
export function useShopFront(isLast?: (reply: Page<ShelfGoods> | undefined, page: number) => boolean) {
  const store = useRecord(({ businessId, storeType }) => $API.merchant.eCommerce.storeInfo.http({ businessId, type: storeType }), 'businessId')
  const storeInfo = store.record
  const shopId = () => storeInfo.value?.id

  const { isFollow, isFollowData, followData } = useFollow(6, shopId)
  const bag = useShopBag(shopId, BAGS.eCommerce)

  /** What stands in the search field: whatever begins the list anew looks for it. */
  const name = ref('')
  const nameAt = textOfFirstPage(name)
  const shelf = useShelf(
    () => $API.eCommerce.eCommerceStoreType.http({ moveShopId: shopId() }),
    (page, storeCategoryId) => $API.eCommerce.eCommerceStoreGoods.http({ current: page.page, size: page.pageSize, name: nameAt(page), storeCategoryId, moveShopId: shopId() }),
    {
      // The cheapest spec stands for the goods.
      rows: reply => reply?.datas?.map(goods => ({ ...goods, shopGoodsVOList: sortByPrice(goods.shopGoodsVOList ?? []) })),
      isLast,
    },
  )

  watch(storeInfo, () => {
    void isFollowData()
    void bag.load()
    void shelf.goodsList.loadFirstPage()
  })
  onShow(() => shopId() && bag.load())
  onReturn(() => shopId() && shelf.goodsList.refresh())
  function reread() {
    void bag.load()
    void shelf.goodsList.refresh()
  }

  function search(text: string) {
    name.value = text
    if (shopId())
      void shelf.goodsList.loadFirstPage()
  }

  async function share() {
    const { id, shopName, logo } = storeInfo.value!
    await sharePoster(
      { type: 6, contentId: id, page: 'share_6', query: { storeId: id }, picture: logo || $store.dataConfig.getStoreDefaultIcon },
      facts => contentPoster({ title: '店铺分享', name: shopName }, facts),
    )
  }

  /** Whose specs are offered, and whether they are. */
  const goodsInfo = shallowRef<ShelfGoods>()
  watch(shelf.goodsList.list, () => goodsInfo.value &&= shelf.goodsList.currentRow(goodsInfo.value) ?? goodsInfo.value)
  const isChoosing = ref(false)
  function chooseSpec(goods: ShelfGoods) {
    goodsInfo.value = goods
    isChoosing.value = true
  }

  return { store, storeInfo, isFollow, followData, bag, name, shelf, search, share, goodsInfo, isChoosing, chooseSpec, reread }
}
