/*
 * Holds the state behind a shop page: the shop's record, follow state, bag, goods list and spec
 * sheet. The record comes first, and its arrival starts the other loads, since their requests need
 * the shop's id. When the user comes back to the page, the bag and the goods are brought up to
 * date.
 */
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
import { onReturn } from '@/kit/loading/onReturn'
import { useRecord } from '@/kit/loading/useRecord'

export type ShopFront = ReturnType<typeof useShopFront>

/** The data and actions of a shop that sends parcels. The screen's address holds its id. */
export function useShopFront(isLast?: (reply: Page<ShelfGoods> | undefined, page: number) => boolean) {
  const store = useRecord(({ businessId, storeType }) => $API.merchant.eCommerce.storeInfo.http({ businessId, type: storeType }), 'businessId')
  const storeInfo = store.record
  const shopId = () => storeInfo.value?.id

  const { isFollow, isFollowData, followData } = useFollow(6, shopId)
  const bag = useShopBag(shopId, BAGS.eCommerce)

  /** The text in the search field. */
  const name = ref('')
  const nameOfPage = textOfFirstPage(name)
  const shelf = useShelf(
    () => $API.eCommerce.eCommerceStoreType.http({ moveShopId: shopId() }),
    (page, storeCategoryId) => $API.eCommerce.eCommerceStoreGoods.http({ current: page.page, size: page.pageSize, name: nameOfPage(page), storeCategoryId, moveShopId: shopId() }),
    {
      // The card shows the price of the first spec, which is the cheapest.
      rows: reply => reply?.datas?.map(goods => ({ ...goods, shopGoodsVOList: sortByPrice(goods.shopGoodsVOList ?? []) })),
      isLast,
    },
  )

  watch(storeInfo, () => {
    void isFollowData()
    void bag.load()
    void shelf.goodsList.loadFirstPage()
  })
  // The page can be shown before the record is there. The guards skip these calls then, and the
  // watch above does the first load.
  onShow(() => shopId() && bag.load())
  onReturn(() => shopId() && shelf.goodsList.refresh())
  function reload() {
    void bag.load()
    void shelf.goodsList.refresh()
  }

  function search(text: string) {
    name.value = text
    // Without a shop the text is just stored. `nameOfPage` picks it up when the watch above loads
    // the first page.
    if (shopId())
      void shelf.goodsList.loadFirstPage()
  }

  async function share() {
    // Call this only after the shop has loaded, because reading the fields of an undefined record
    // throws. A shop without a logo gets the default icon, as no poster is made without a picture.
    const { id, shopName, logo } = storeInfo.value!
    await sharePoster(
      { type: 6, contentId: id, page: 'share_6', query: { storeId: id }, picture: logo || $store.dataConfig.getStoreDefaultIcon },
      posterData => contentPoster({ title: '店铺分享', name: shopName }, posterData),
    )
  }

  /** The goods in the spec sheet. */
  const goodsInfo = shallowRef<ShelfGoods>()
  // Loading creates new row objects, so the sheet switches to the new row of its goods to show
  // current prices. If the goods are no longer in the list, the old object stays and the sheet
  // keeps its content.
  watch(shelf.goodsList.list, () => goodsInfo.value &&= shelf.goodsList.currentRow(goodsInfo.value) ?? goodsInfo.value)
  const isChoosing = ref(false)
  function chooseSpec(goods: ShelfGoods) {
    goodsInfo.value = goods
    isChoosing.value = true
  }

  return { store, storeInfo, isFollow, followData, bag, name, shelf, search, share, goodsInfo, isChoosing, chooseSpec, reload }
}
