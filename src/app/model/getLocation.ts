import { reverseGeocode, toPosition } from '@/app/places'
import { readPosition } from '@/platform/location'
import { createScreenCheck } from '@/shell/stack'
import { $store } from '@/store'
import { $checkSystemEnableLocation, $openAppPermissionSetting } from './checkAppPermission'
import { $toolTipBox } from './toolTipBox'

async function explainNoPosition() {
  if (!await $checkSystemEnableLocation())
    return $toolTipBox({ content: '手机位置服务已关闭', delCancel: true })
  await $toolTipBox({ content: '请检查是否授予定位权限并保持网络畅通', cancelVal: '关闭', confirmVal: '检查权限' })
  $openAppPermissionSetting()
}

function explainNoAddress() {
  return $toolTipBox({ content: '位置获取失败，请检查您的网络是否畅通，检查完后您可进行手动定位', delCancel: true })
}

/** Whoever has gone on meanwhile isn't told. */
function fail(explain: () => Promise<unknown>, isStillHere = createScreenCheck()) {
  return () => {
    if (isStillHere())
      explain().catch(() => {})
    return Promise.reject()
  }
}

/** Where the device is, in GCJ-02. When it rejects, the person has been told why. */
export const $position = () => readPosition().catch(fail(explainNoPosition))

/**
 * Finds the device's position and keeps it for the whole app, unless the person has chosen a place meanwhile.
 * When it rejects, the person has been told why.
 */
export async function $getLocation() {
  const before = $store.sysConfig.getCurrentPosition
  const isStillHere = createScreenCheck()
  const { log, lat } = await $position()
  const point = { lon: log, lat }
  const place = toPosition(point, await reverseGeocode(point).catch(fail(explainNoAddress, isStillHere)))
  if ($store.sysConfig.getCurrentPosition === before)
    $store.sysConfig.updateCurrentPosition(place)
  return place
}
