import type { Named } from '@/records/common'
import type { Landform, Region } from '@/records/places'
import { get } from './endpoint'

/** Cities, counties, the region tree and the landform regions. */
export const city = {
  getCity: get('/app/sys/sysCity/selectByCity', '模糊搜索/当前城市')<{ extName: string }, Named[]>(),
  getInitialCity: get('/app/sys/sysCity/selectByCityInitial', '拼音分类的城市列表')<void, Record<string, Named[]>>(),
  getCounty: get('/app/sys/sysCity/selectByCityList', '县列表')(),
  getCityAreaList: get('/app/sys/sysCity/getCityCache', '省市区三级列表')<void, Region[]>(),
  getLandform: get('/app/sys/sysPlate/selectList', '九大地貌')<void, Landform[]>(),
}
