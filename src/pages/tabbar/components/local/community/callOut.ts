import { receiveAddress } from '@/features/places/pickAddress'

const ADDRESS_LIST = '/pages/mine/set/address/list?sign=choose'

/** Starts a voice call for help after the user has confirmed the address. */
export async function callOut() {
  const address = receiveAddress()?.addressDetail
  if (!address)
    return $navigateToPage(ADDRESS_LIST)
  const answer = await $toolTipBox({ title: '您的呼叫地址', content: address, confirmVal: '确定', cancelVal: '重新选择' })
    .then(({ types }) => types, ({ types }) => types)
  if (answer === 'confirm')
    $navigateToPage('/pages/serve/callout/index')
  else if (answer === 'cancel')
    $navigateToPage(ADDRESS_LIST)
}
