import { $CONFIG } from '@/app/config'
import { copyText } from '@/platform/clipboard'
import { toastBriefly } from '@/platform/feedback'
import { openDialler } from '@/platform/phone'
import { scan } from '@/platform/scanner'
import { $checkAppPermission } from './checkAppPermission'
import { $toolTipBox } from './toolTipBox'

/** Scans one code. The result includes `otherParams`, so that the caller knows the purpose of the scan. */
export async function $scanCode<Params = string>(types = 'barCode,qrCode,datamatrix,pdf417', otherParams = '' as Params) {
  return { ...await scan(types.split(',')), otherParams }
}

/** Calls the number. Without one, it calls customer service. */
export async function $phone(requestedNumber?: number | string) {
  const number = requestedNumber || $CONFIG.SERVICE_PHONE
  if (!number)
    return toastBriefly('暂无联系电话')
  if (!await $checkAppPermission('phone')) {
    const agreed = await $toolTipBox({ content: '此操作需要拨打电话，因此需要获取您电话的权限' }).catch(() => undefined)
    if (!agreed)
      return
  }
  openDialler(number)
}

export async function $copy(text?: number | string | null, tip = '内容已复制') {
  if (!`${text ?? ''}`)
    return toastBriefly('复制内容为空')
  await copyText(`${text}`).then(() => toastBriefly(tip), () => toastBriefly('复制失败'))
}
