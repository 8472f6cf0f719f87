/*
 * Puts different server carts behind one interface, so that a bag is read, changed and checked out
 * the same way whatever the kind of shop. `read` returns the lines with a `checkOut` for those
 * same lines, and `calls` changes them on the server.
 */
import type { CartCalls } from '@/features/checkout/useCartChanges'
import type { Cart, CartKind, CartLine } from '@/records/checkout'
import type { Numeric } from '@/records/common'
import { CART_CALLS } from '@/features/checkout/useCartChanges'
import { cartOrderGoodsInfo, communitySupermarketCartId } from '@/features/goods/toOrderGoods'

export interface Bag {
  lines: CartLine[]
  /** Opens the checkout with all lines. */
  checkOut: () => void
}

/** The server calls of a bag. */
export interface BagKind {
  /**
   * Gives undefined if the user's cart has no shop in the wanted group. A community bag without
   * rows is an empty bag instead.
   */
  read: (shopId: Numeric) => Promise<Bag | undefined>
  calls: CartCalls
}

/** A bag that is the shop's part of the user's cart. */
function bagInCart(group: keyof Cart, route: (shop: CartKind['cartInfoList'][number]) => string): BagKind {
  return {
    async read(shopId) {
      const cart = await $API.cart.getCart.http({ shopId })
      const shop = cart?.[group]?.cartInfoList?.[0]
      return shop && {
        lines: shop.shopGoodsList,
        checkOut() {
          // Handed over before the navigation, so the lines are there when the checkout opens.
          cartOrderGoodsInfo.give(shop.shopGoodsList)
          $navigateToPage(route(shop))
        },
      }
    },
    calls: CART_CALLS,
  }
}

export const BAGS = {
  eCommerce: bagInCart('电商', () => '/pages/mine/cart/order'),
  supermarket: bagInCart('便利店', ({ shopSelfPickupAddress }) => `/pages/mine/cart/bldorder?id=${shopSelfPickupAddress?.id ?? ''}`),
  /** Community stores have their own carts on the server. */
  community: {
    async read(communityShopId) {
      const rows = await $API.community.client.communityShopGoodsUserCart.http({ communityShopId }) ?? []
      // `cartId` and `id` must follow the spread, because the row's own `id` is that of the cart
      // line: a row with id 7 and communityGoodsId 3 gets cartId 7 and id 3.
      return {
        lines: rows.map(row => ({ ...row, cartId: row.id, id: row.communityGoodsId, name: row.goodsName, specValue: `可抵扣¥${row.dePrice ?? 0}` })),
        checkOut() {
          communitySupermarketCartId.give(rows.map(({ id }) => id))
          $navigateToPage('/pages/community/client/supermarket/store/order')
        },
      }
    },
    calls: {
      setNumber: (id, number) => $API.community.client.communityShopGoodsUserCartEditNum.http({ id, number }),
      remove: ids => $API.community.client.communityShopGoodsUserCartDel.http(ids),
    },
  },
} satisfies Record<string, BagKind>
