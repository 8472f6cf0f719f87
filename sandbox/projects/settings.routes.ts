import type { Call, Numeric } from '../route'
import type { FreightForm } from '../shops/freights'
import { placeOf, readAddress } from '../places/regions'
import { find, get, post, refuse } from '../route'
import { hasShopAccess } from '../selling/subjects'
import { deleteFreight, freightRecord, parseFreight, updateSenderCity } from '../shops/freights'
import { partyOf } from './party'

const BASE = '/app/project/projectSquareInfo'
const own = (call: Call<any>) => partyOf(call, 'delivery')
/** Whoever writes listings chooses from the freight templates, and makes and changes them on the way. */
const writer = (call: Call<any>) => hasShopAccess(call.world, call.user, partyOf(call), 'goods') ? partyOf(call) : own(call)
const freightsOf = ({ world }: Call<any>, { id }: { id: number }) => world.freights.filter(({ shopId }) => shopId === id)

/** "浙江省杭州市…" with a blank after each region, as addresses are kept. */
function apart(address: string) {
  const { regions, rest } = readAddress(address)
  return [...regions.map(({ name }) => name), rest].join(' ')
}

/** Where a party's projects are used, and from where they are sent. */
export default [
  get(`${BASE}/runShop`, (call) => {
    const { hours = [], address, lat, lon } = own(call)
    return { runTims: hours, runAddr: address, runAddrLat: lat, runAddrLon: lon }
  }),
  post(`${BASE}/runShopUpdate`, (call) => {
    const { runTims = [], runAddr, runAddrLat, runAddrLon } = call.input
    if (!runAddr)
      refuse('请选择体验地址')
    Object.assign(own(call), { hours: runTims, address: apart(`${runAddr}`), lat: Number(runAddrLat), lon: Number(runAddrLon) })
  }),

  get(`${BASE}/runShopSendAddr`, (call) => {
    const held = own(call).addresses?.find(({ type }) => type === 1)
    if (!held)
      return null
    const [province, city, district] = placeOf(held.districtId)!
    return { cityid1: held.provinceId, cityid2: held.cityId, cityid3: held.districtId, cityid1Text: province.name, cityid2Text: city.name, cityid3Text: district.name, addr: held.address }
  }),
  post(`${BASE}/runShopSendAddrUpdate`, (call) => {
    const { cityid1, cityid2, cityid3, addr } = call.input
    if (!placeOf(cityid3) || !addr)
      refuse('请填写完整的发货地址')
    const party = own(call)
    party.addresses = [{ id: call.world.nextId(), type: 1, provinceId: Number(cityid1), cityId: Number(cityid2), districtId: Number(cityid3), address: `${addr}`, addressDetail: '' }]
    updateSenderCity(party)
  }),

  get(`${BASE}/runShopFastTempList`, call => freightsOf(call, partyOf(call)).map((freight) => {
    const { area, text, ...facts } = freightRecord(freight)
    return { ...facts, specifyArea: area, specifyFreight: text }
  })),
  post<FreightForm>(`${BASE}/runShopFastTempUp`, (call) => {
    const template = parseFreight(call.input)
    if (call.input.id)
      Object.assign(find(freightsOf(call, writer(call)), call.input.id, '运费模板'), template)
    else
      call.world.freights.push({ id: call.world.nextId(), shopId: writer(call).id, ...template })
  }),
  post<Numeric[]>(`${BASE}/runShopFastTempDel`, call => call.input.forEach(id => deleteFreight(call.world, find(freightsOf(call, own(call)), id, '运费模板')))),
]
