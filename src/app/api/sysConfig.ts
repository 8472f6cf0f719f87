import type { PageCode, Version } from '@/records/system'
import { get } from './endpoint'

/** App version, system pictures, web addresses and share codes. */
export const sysConfig = {
  appNewVersion: get('/app/app/appNewV', '获取新版本')<void, Version>(),
  sysImgConfig: get('/app/sys/sysConfig/getSysConfig', '系统图片')<{ key: 'bus_img' }, string>(),
  shareUrl: get('/app/h5/share', 'H5链接')<{ code: PageCode }, string>(),
  /** Returns the route of a share code. */
  getAppPage: get('/app/sys/sysShare/getByCode', '通过H5分享出来的乱码查询app跳转页面')<{ code: string }, string>(),
}
