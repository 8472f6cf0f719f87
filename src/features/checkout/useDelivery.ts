import type { Price } from './checkoutKind'
import type { ReceiveAddress } from '@/records/user'
import { ref } from 'vue'
import { receiveAddress } from '@/features/places/pickAddress'

/** As the map service writes degrees; blank until an address was looked up. */
export interface Place { lon: string, lat: string }

/** Where goods of a convenience store go: fetched there (2), or brought to an address (3). */
export type Delivered = { deliveryType: 2, address?: undefined } | { deliveryType: 3, address: ReceiveAddress }

export type Delivery = ReturnType<typeof useDelivery>

/** The part of a convenience store's checkout that other shops don't have. */
export function useDelivery(start: Delivered['deliveryType']) {
  const deliveryType = ref(start)
  /** Of who fetches the goods. */
  const phone = ref(`${$store.user.getUserInfo.mobile ?? ''}`)

  function choice(): Delivered | undefined {
    if (deliveryType.value === 2)
      return { deliveryType: 2 }
    const address = receiveAddress()
    return address && { deliveryType: 3, address }
  }

  const nowhere: Place & { address?: ReceiveAddress } = { lon: '', lat: '' }
  let found = nowhere
  /** Looks an address up once. One that the map doesn't know has no price, nor has one that was given up meanwhile. */
  async function locate(address: ReceiveAddress) {
    const reply = await $CITY(address.addressDetail).catch(() => undefined)
    const [lon, lat] = reply?.data.geocodes?.[0]?.location.split(',') ?? []
    if (!lat || address !== receiveAddress())
      return Promise.reject()
    found = { address, lon, lat }
    return found
  }

  return {
    deliveryType,
    phone,
    choice,
    deliveryAddress: () => choice()?.address,
    /** Asks for the price of a choice, which depends on how far the goods travel. */
    async price({ address }: Delivered, ask: (place: Place) => Promise<Price>) {
      if (found.address !== receiveAddress())
        found = nowhere
      const { lon, lat } = address && !found.address ? await locate(address) : found
      return { ...await ask({ lon, lat }), place: { lon, lat } }
    },
  }
}
