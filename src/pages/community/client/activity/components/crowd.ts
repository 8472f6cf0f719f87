import type { Numeric, Paging } from '@/records/common'
import type { Person } from '@/records/community'
import { commaList } from '@/app/api/readers'
import { communityActivityCrowdOrderInfo } from '@/features/goods/toOrderGoods'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { useScreenVisible } from '@/kit/screen/useScreenVisible'
import { openSheet } from '@/kit/sheets/openSheet'
import QuotaSheet from './quota-sheet.vue'

/** `type` 1 lists singles, `type` 2 people who join activities. */
export async function crowdPage(query: Paging & { communityInfoId: Numeric, type: Numeric, sex?: Numeric, name?: string }) {
  const reply = await $API.community.client.communityActivityCrowd.http(query)
  return { ...reply, datas: reply?.datas?.map((person): Person => ({ ...person, img: commaList(person.img) })) }
}

/** People without a stated sex get the women's colours and icons. */
export const crowdStyle = (sex?: Numeric) => $store.dataConfig.getCommunityCrowdType[Number(sex) === 1 ? 1 : 2]

/**
 * Requests a person's contact details. `payType` 1: the reply contains them. 2: the user has to buy them. 3: the user's
 * membership allows no more. `isShown` tells whether the user still looks at this person.
 */
export function useContactWay({ currentRow }: { currentRow: (person: Person) => Person | undefined }, crowdName: string, isShown = (_person: Person) => true) {
  const isInFront = useScreenVisible()

  return oneAtATime(async (person: Person) => {
    const { id, phone, wx } = person
    if (phone || wx)
      return
    const { payType, wechat, tep, vipValue = {} } = await $API.community.client.communityActivityCrowdWay.http({ id })
    const row = currentRow(person)
    if (Number(payType) === 1) {
      Object.assign(row ?? {}, { phone: tep, wx: wechat })
    }
    else if (row && isShown(row) && isInFront.value) {
      if (Number(payType) === 2) {
        communityActivityCrowdOrderInfo.give(row)
        $navigateToPage('/pages/community/client/activity/contactWayOrder')
      }
      else if (Number(payType) === 3) {
        void openSheet(QuotaSheet, { quotas: vipValue, crowdName })
      }
    }
  }, ({ id }) => id)
}
