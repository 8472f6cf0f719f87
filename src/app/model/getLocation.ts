import { reverseGeocode, toPosition } from '@/app/places'
import { readPosition } from '@/platform/location'
import { createScreenCheck } from '@/shell/stack'
import { $store } from '@/store'
import { $checkSystemEnableLocation, $openAppPermissionSetting } from './checkAppPermission'
import { $toolTipBox } from './toolTipBox'

async function explainNoPosition(isStillHere: () => boolean) {
  const isLocationOn = await $checkSystemEnableLocation()
  if (!isStillHere())
    return
  if (!isLocationOn)
    return $toolTipBox({ content: '手机位置服务已关闭', delCancel: true })
  await $toolTipBox({ content: '请检查是否授予定位权限并保持网络畅通', cancelVal: '关闭', confirmVal: '检查权限' })
  $openAppPermissionSetting()
}

function explainNoAddress() {
  return $toolTipBox({ content: '位置获取失败，请检查您的网络是否畅通，检查完后您可进行手动定位', delCancel: true })
}

/** Rejects, and shows the reason if the user is still on the same screen. */
function rejectWithReason(explain: (isStillHere: () => boolean) => Promise<unknown>, isStillHere = createScreenCheck()) {
  return () => {
    if (isStillHere())
      explain(isStillHere).catch(() => {})
    return Promise.reject()
  }
}

/** Returns the phone's position in GCJ-02. If there is none, it shows the reason and rejects. */
export const $position = () => readPosition().catch(rejectWithReason(explainNoPosition))

/**
 * Finds the phone's position and stores it for the app, unless the user has chosen a place in the meantime.
 * If there is no position, it shows the reason and rejects.
 */
export async function $getLocation() {
  const oldPosition = $store.sysConfig.getCurrentPosition
  const isStillHere = createScreenCheck()
  const { log, lat } = await $position()
  const point = { lon: log, lat }
  const place = toPosition(point, await reverseGeocode(point).catch(rejectWithReason(explainNoAddress, isStillHere)))
  if ($store.sysConfig.getCurrentPosition === oldPosition)
    $store.sysConfig.updateCurrentPosition(place)
  return place
}
