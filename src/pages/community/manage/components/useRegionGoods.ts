/*
 * Connects the shared selling screens to the server calls for the goods and categories of a
 * regional company. `useRegionGoods` takes the city from `useRegion` and returns screens, states
 * and functions in the form those screens expect. Calls that list, add or sort carry the city,
 * while shelf, stock and detail calls rely on ids.
 */
import type { CategoryApi, GoodsApi, StockApi } from '@/features/selling/sellerApi'
import type { RegionalGoods } from '@/records/community'
import { goodsStates } from '@/features/selling/desk/batches'
import { useRegion } from '@/features/selling/useRegion'

const ROOT = '/pages/community/manage'

/** This server call spells `shopGoodsVoList` differently than those of other shops. */
const shelfRow = ({ id, name, loopImg, saleNum, shopGoodsVoList }: RegionalGoods) => ({ id, name, loopImg, saleNum, shopGoodsVOList: shopGoodsVoList })

export function useRegionGoods() {
  const { cityId } = useRegion()
  const api = $API.community.manage
  return {
    states: goodsStates(['cancelShelf'], ['stock', 'cancelShelf'], ['shelf']),
    screens: {
      categories: `${ROOT}/type/index`,
      newGoods: `${ROOT}/goods/editGoods/index`,
      editor: id => `${ROOT}/goods/editGoods/index?id=${id}`,
      stock: id => `${ROOT}/goods/stockNumber/index?id=${id}`,
    },
    categories: {
      list: (name = '') => api.goodsTypeList.http({ cityId, name }),
      add: form => api.goodsTypeAdd.http({ ...form, cityId }),
      edit: (id, form) => api.goodsTypeEdit.http({ ...form, id, cityId }),
      // The server call takes a list of ids, so the single id is wrapped.
      remove: ({ id }) => api.goodsTypeDel.http([id]),
      order: ids => api.goodsTypeSort.http({ cityId, ids }),
      canAdd: true,
      canEdit: true,
      canRemove: true,
    },
    goods: {
      // The screens filter by `storeCategoryId`, but this call expects the same value as
      // `coreCategoryId`.
      async list({ storeCategoryId: coreCategoryId, ...query }) {
        const reply = await api.goodsList.http({ ...query, coreCategoryId, cityId })
        // An empty reply gives an object whose `datas` is undefined, not an empty list.
        return { ...reply, datas: reply?.datas?.map(shelfRow) }
      },
      order: ids => api.goodsSort.http({ cityId, ids }),
      takeOff: ids => api.belowGoods.http(ids),
      putOn: ids => api.upGoods.http(ids),
      // Sends one number for all given ids; `restockSpecs` passes on a list of specs instead.
      restock: (ids, stockNumber) => api.goodsBatchAddNumber.http({ ids, stockNumber }),
      restockSpecs: specs => api.oneAddNumber.http(specs),
      /** Leaves out `properties`, so the stock screen shows the name of the goods instead. */
      detail: async (id) => {
        const { name, shopGoods = [] } = await api.goodsDetail.http({ id })
        return { name, shopGoods: shopGoods.map(({ id, stockNumber }) => ({ id, stockNumber })) }
      },
    },
  } satisfies GoodsApi & { categories: CategoryApi, goods: StockApi }
}
