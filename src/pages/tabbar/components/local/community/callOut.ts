import { readAddressBook } from '@/app/addressBook'
import { receiveAddress } from '@/features/places/pickAddress'
import { oneAtATime } from '@/kit/oneAtATime'
import { fromHere } from '@/shell/stack'

const CHOOSER = '/pages/mine/set/address/list?sign=choose'

/** Calls for help by voice, once it is clear where to: another phone may have changed the address. */
export const callOut = oneAtATime(async () => {
  const isStillHere = fromHere()
  await readAddressBook()
  if (!isStillHere())
    return
  const address = receiveAddress()?.addressDetail
  if (!address)
    return $navigateToPage(CHOOSER)
  const answer = await $toolTipBox({ title: '您的呼叫地址', content: address, confirmVal: '确定', cancelVal: '重新选择' })
    .then(({ types }) => types, ({ types }) => types)
  if (answer === 'confirm')
    $navigateToPage('/pages/serve/callout/index')
  else if (answer === 'cancel')
    $navigateToPage(CHOOSER)
})
