import type { Point } from '@/app/places'
import type { Numeric } from '@/records/common'
import type { ServiceType } from '@/records/services'
import { computed, ref, shallowRef, watch } from 'vue'
import { sameId } from '@/app/api/readers'
import { money } from '@/app/money'
import { reloadUser } from '@/app/person'
import { timeParts } from '@/app/time'
import { accountBalances, priceWithDeductions } from '@/features/checkout/priceWithDeductions'
import { hasOrder } from '@/features/checkout/replyAdapters'
import { useCheckout } from '@/features/checkout/useCheckout'
import { receiveAddress } from '@/features/places/pickAddress'
import { slotText } from '@/features/services/hours/slotText'
import { useServeDays } from '@/features/services/hours/useServeDays'
import { toast } from '@/platform/feedback'
import { locate } from './locate'

/** `hour` is the hour at which the service starts. */
export interface ServeDate { day: Numeric, hour: number }

/** "05月07日" and "周三". */
export function dayText(day: Numeric) {
  const { M, D, W } = timeParts(new Date(Number(day)))
  return { MD: `${M}月${D}日`, W: `周${W}` }
}

/** Returns the index of the same date in `days`; index 0 is today. */
export const dayIndex = (day: Numeric, days: Numeric[]) => days.findIndex(other => dayText(other).MD === dayText(day).MD)

export type Booking = ReturnType<typeof useBooking>

/**
 * The booking of a home service, paid by the hour. The app calculates the price, and the server checks it. `place` returns
 * the coordinates of the address if the screen already knows them.
 */
export function useBooking(backPage: string, serviceId: () => Numeric, place: () => Point | undefined = () => undefined) {
  /** Undefined until a service is chosen. */
  const types = shallowRef<ServiceType[]>()
  const serveSpec = shallowRef<ServiceType>()
  const serveDate = shallowRef<ServeDate>()
  /** The duration in hours. */
  const serveTime = ref('')
  const serveDays = useServeDays()

  const balances = computed(accountBalances)
  void reloadUser().catch(() => {})

  /** Reloads the provider's price and the balances of the buyer's accounts. */
  async function reloadPriceData() {
    const [service] = await Promise.all([$API.serve.serveDetail.http({ id: serviceId() }), reloadUser()])
    types.value = service.serInfo
    const { id, price } = serveSpec.value!
    const currentType = types.value.find(type => sameId(type.id, id))
    if (!currentType)
      toast('该服务类型已下架，请重新选择')
    if (!money(currentType?.price).equals(price))
      serveSpec.value = currentType
  }

  /** Checks that the chosen hour is still bookable. */
  async function verifyDetails() {
    await serveDays.load()
    if (serveDays.failed.value)
      return Promise.reject()
    const { day, hour } = serveDate.value!
    if (dayIndex(day, serveDays.days.value) >= 0 && serveDays.openHours(day).includes(hour))
      return true
    serveDate.value = undefined
    return '该时间已不能预约，请重新选择'
  }

  const checkout = useCheckout({
    backPage,
    orderList: 'callOut/callOut-appointment',
    reloadPriceData,
    verifyDetails,
    deliveryAddress: receiveAddress,
    itemIds: () => [serveSpec.value!.id],
    choice: () => serveSpec.value && serveTime.value ? { spec: serveSpec.value, hours: serveTime.value, balances: balances.value } : undefined,
    price: async ({ spec, hours, balances }, dePrices) => priceWithDeductions(money(spec.price).times(hours), dePrices.map(({ price }) => price), balances),
    validationError: () => receiveAddress() ? !serveDate.value && '请选择服务时间' : '请选择地址',
    async create({ spec, hours }, { dePrices, remark }, { cash }) {
      const { addressDetail } = receiveAddress()!
      const { day, hour } = serveDate.value!
      const { MD, W } = dayText(day)
      const { lon, lat } = place() ?? await locate(addressDetail)
      const order = await $API.serve.serveCreateOrder.http({
        communityInfoId: $store.community.getChooseCommunityData.id,
        wordAddr: addressDetail,
        wordAddrLat: `${lat}`,
        wordAddrLon: `${lon}`,
        orderPriceId: spec.id,
        preTime: `${MD}(${W})${slotText(hour)}`,
        wordDuration: hours,
        dePrices,
        serRemark: remark,
      })
      if (hasOrder(order))
        return { needPay: Number(order.needPay) === 1, price: cash!, orderApi: 'serve.payOrder', orderParams: { orderId: order.orderId }, payWayKeyName: 'payType' }
    },
  })

  watch(serveSpec, spec => spec || checkout.resetPrice())

  return { ...checkout, types, serveSpec, serveDays, serveDate, serveTime }
}
