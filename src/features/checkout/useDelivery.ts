import type { Price } from './checkoutKind'
import type { ReceiveAddress } from '@/records/user'
import { ref } from 'vue'
import { receiveAddress } from '@/features/places/pickAddress'

/** Degrees; blank until the delivery address is located. */
export interface Place { lon: string, lat: string }

/** Pickup at the store (2), or delivery to an address (3). */
export type DeliveryChoice = { deliveryType: 2, address?: undefined } | { deliveryType: 3, address: ReceiveAddress }

export type Delivery = ReturnType<typeof useDelivery>

/** Pickup or delivery in the checkout of a convenience store. */
export function useDelivery(start: DeliveryChoice['deliveryType']) {
  const deliveryType = ref(start)
  /** The phone number for a pickup. */
  const phone = ref(`${$store.user.getUserInfo.mobile ?? ''}`)

  function choice(): DeliveryChoice | undefined {
    if (deliveryType.value === 2)
      return { deliveryType: 2 }
    const address = receiveAddress()
    return address && { deliveryType: 3, address }
  }

  const noPlace: Place & { address?: ReceiveAddress } = { lon: '', lat: '' }
  let lastPlace = noPlace
  /** Rejects if the map service doesn't know the address, or if the buyer has chosen another one meanwhile. */
  async function locate(address: ReceiveAddress) {
    const reply = await $CITY(address.addressDetail).catch(() => undefined)
    const [lon, lat] = reply?.data.geocodes?.[0]?.location.split(',') ?? []
    if (!lat || address !== receiveAddress())
      return Promise.reject()
    lastPlace = { address, lon, lat }
    return lastPlace
  }

  return {
    deliveryType,
    phone,
    choice,
    deliveryAddress: () => choice()?.address,
    /** Loads a price that depends on the distance. */
    async price({ address }: DeliveryChoice, loadPrice: (place: Place) => Promise<Price>) {
      if (lastPlace.address !== receiveAddress())
        lastPlace = noPlace
      const { lon, lat } = address && !lastPlace.address ? await locate(address) : lastPlace
      return { ...await loadPrice({ lon, lat }), place: { lon, lat } }
    },
  }
}
