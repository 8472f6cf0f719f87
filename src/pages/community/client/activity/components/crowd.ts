import type { Paging } from '@/records/common'
import type { Person } from '@/records/community'
import type { Numeric } from '@/records/user'
import { commaList } from '@/app/api/readers'
import { communityActivityCrowdOrderInfo } from '@/features/goods/toOrderGoods'
import { useScreenVisible } from '@/kit/screen/useScreenVisible'
import { openSheet } from '@/kit/sheets/openSheet'
import QuotaSheet from './quota-sheet.vue'

/** The people of a community: `type` 1 singles, 2 those who go to activities. */
export async function crowdPage(query: Paging & { communityInfoId: Numeric, type: Numeric, sex?: Numeric, name?: string }) {
  const reply = await $API.community.client.communityActivityCrowd.http(query)
  return { ...reply, datas: reply?.datas?.map((person): Person => ({ ...person, img: commaList(person.img) })) }
}

/** The colours and icons of a person; those who say nothing have the women's. */
export const crowdStyle = (sex?: Numeric) => $store.dataConfig.getCommunityCrowdType[Number(sex) === 1 ? 1 : 2]

/** Asks for a person's number. It is shown, sold on the next screen, or refused with the limits of each membership. */
export function useContactWay({ listed }: { listed: (person: Person) => Person | undefined }, crowdName: string) {
  const isInFront = useScreenVisible()

  return async function getContactWay(person: Person) {
    const { id, phone, wx } = person
    if (phone || wx)
      return
    const { payType, wechat, tep, vipValue = {} } = await $API.community.client.communityActivityCrowdWay.http({ id })
    const asked = listed(person)
    if (Number(payType) === 1) {
      Object.assign(asked ?? {}, { phone: tep, wx: wechat })
    }
    else if (asked && isInFront.value) {
      if (Number(payType) === 2) {
        communityActivityCrowdOrderInfo.give(asked)
        $navigateToPage('/pages/community/client/activity/contactWayOrder')
      }
      else if (Number(payType) === 3) {
        void openSheet(QuotaSheet, { quotas: vipValue, crowdName })
      }
    }
  }
}
