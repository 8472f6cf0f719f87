/*
 * Shows a place in one of two map apps by opening a link in that app's own scheme. The user's
 * choice is an index into the app list, and that entry supplies both the link and the message for
 * a failed opening.
 */
import { isIos } from '@/platform/device'
import { actionSheet, toast } from '@/platform/feedback'
import { openApp } from '@/platform/openApp'

type Degrees = number | string

const APPS = [
  {
    label: '高德地图',
    link: (lat: Degrees, log: Degrees, name: string) => `${isIos() ? 'iosamap' : 'androidamap'}://viewMap?sourceApplication=appname&poiname=${name}&lat=${lat}&lon=${log}&dev=0`,
    missing: '未安装高德导航APP，请先安装',
  },
  {
    label: '百度地图',
    link: (lat: Degrees, log: Degrees, name: string) => `baidumap://map/marker?location=${lat},${log}&title=${name}&coord_type=gcj02&src=andr.baidu.openAPIdemo`,
    missing: '未安装百度导航APP，请先安装',
  },
]

/** Shows a place in a map app that the user chooses. */
export async function $openNavigationApp(lat?: Degrees, log?: Degrees, name = '') {
  // 0 counts as missing, like blank text.
  if (!lat || !log)
    return toast('暂无位置信息')
  const choice = await actionSheet(APPS.map(({ label }) => label))
  if (choice === undefined)
    return
  const { link, missing } = APPS[choice]
  // Encoding keeps a `&` in the name from ending the parameter early.
  await openApp(link(lat, log, encodeURIComponent(name))).catch(() => toast(missing))
}
