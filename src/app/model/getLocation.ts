import type { Position } from '@/store/types'
import { position } from '@/platform/location'
import { $store } from '@/store'
import { $checkSystemEnableLocation, $openAppPermissionSetting } from './checkAppPermission'
import { $IG } from './geocode'
import { $toolTipBox } from './toolTipBox'

const withoutCity = (name: string) => name.replace(/市$/, '')

/** Where the device is, by the map service's names. Empty parts arrive as empty lists. */
async function locate(log: number, lat: number): Promise<Position> {
  const { formatted_address, addressComponent, aois, pois, roads } = (await $IG(log, lat)).data.regeocode!
  const text = (key: keyof typeof addressComponent) => `${addressComponent[key] ?? ''}`
  const province = text('province')
  if (!province)
    throw new Error('The map service knows no province here')
  const city = text('city') || province
  return {
    log,
    lat,
    province: withoutCity(province),
    cityName: withoutCity(city),
    city,
    district: text('district'),
    street: text('street'),
    address: `${formatted_address}`,
    cityCode: text('citycode'),
    districtCode: text('adcode'),
    aois: (aois?.[0] ?? pois?.[0] ?? roads?.[0])?.name ?? text('street'),
  }
}

async function explainNoPosition() {
  if (!await $checkSystemEnableLocation())
    return $toolTipBox({ content: '手机位置服务已关闭', delCancel: true })
  await $toolTipBox({ title: '温馨提示', content: '请检查是否授予定位权限并保持网络畅通', cancelVal: '关闭', confirmVal: '检查权限' })
  $openAppPermissionSetting()
}

function explainNoAddress() {
  return $toolTipBox({ title: '温馨提示', content: '位置获取失败，请检查您的网络是否畅通，检查完后您可进行手动定位', delCancel: true })
}

function fail(explain: () => Promise<unknown>) {
  return () => {
    explain().catch(() => {})
    return Promise.reject()
  }
}

/** Where the device is, in GCJ-02. When it rejects, the person has been told why. */
export const $position = () => position().catch(fail(explainNoPosition))

/** Finds the device's position and keeps it for the whole app. When it rejects, the person has been told why. */
export async function $getLocation() {
  const { log, lat } = await $position()
  const place = await locate(log, lat).catch(fail(explainNoAddress))
  $store.sysConfig.updateCurrentPosition(place)
  return place
}
