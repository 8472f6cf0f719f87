const CHOOSER = '/pages/mine/set/address/list?sign=choose'

/** Calls for help by voice, once it is clear where to. */
export async function callOut() {
  const { addressDetail } = $store.sysConfig.getReceiveAddress
  if (!addressDetail)
    return $navigateToPage(CHOOSER)
  const answer = await $toolTipBox({ title: '您的呼叫地址', content: addressDetail, confirmVal: '确定', cancelVal: '重新选择' })
    .then(({ types }) => types, ({ types }) => types)
  if (answer === 'confirm')
    $navigateToPage('/pages/serve/callout/index')
  else if (answer === 'cancel')
    $navigateToPage(CHOOSER)
}
