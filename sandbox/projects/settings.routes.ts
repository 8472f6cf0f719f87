/*
 * Lets a project party read and change its visiting address, sender address and freight templates.
 * Handlers resolve the party from the call, by `partyForDelivery` or, for listing and saving
 * templates, by `partyOf` and `partyForFreights`, and then write straight into the shop and
 * freight objects of the world. Template ids are looked up only among the party's own freights, so
 * the id of another shop's template is refused as not found.
 */
import type { Call, Numeric } from '../route'
import type { FreightForm } from '../shops/freights'
import { readAddress, regionsOfDistrict } from '../places/regions'
import { find, get, post, refuse } from '../route'
import { hasShopAccess } from '../selling/subjects'
import { deleteFreight, freightRecord, parseFreight, updateSenderCity } from '../shops/freights'
import { partyOf } from './party'

const BASE = '/app/project/projectSquareInfo'
const partyForDelivery = (call: Call<any>) => partyOf(call, 'delivery')
/** Users who may edit listings can also add and change freight templates. */
const partyForFreights = (call: Call<any>) => hasShopAccess(call.world, call.user, partyOf(call), 'goods') ? partyOf(call) : partyForDelivery(call)
const freightsOf = ({ world }: Call<any>, { id }: { id: number }) => world.freights.filter(({ shopId }) => shopId === id)

/** Adds a space after each region, because addresses are stored that way. */
function separateRegions(address: string) {
  // Regions named A and B with the remainder C give "A B C". `projectRecord` takes the city from
  // the second part of this text, so the separator matters.
  const { regions, remaining } = readAddress(address)
  return [...regions.map(({ name }) => name), remaining].join(' ')
}

/** Endpoints for the party's address, sender address and freight templates. */
export default [
  get(`${BASE}/runShop`, (call) => {
    const { hours = [], address, lat, lon } = partyForDelivery(call)
    return { runTims: hours, runAddr: address, runAddrLat: lat, runAddrLon: lon }
  }),
  post(`${BASE}/runShopUpdate`, (call) => {
    const { runTims = [], runAddr, runAddrLat, runAddrLon } = call.input
    if (!runAddr)
      refuse('请选择体验地址')
    Object.assign(partyForDelivery(call), { hours: runTims, address: separateRegions(`${runAddr}`), lat: Number(runAddrLat), lon: Number(runAddrLon) })
  }),

  get(`${BASE}/runShopSendAddr`, (call) => {
    const sender = partyForDelivery(call).addresses?.find(({ type }) => type === 1)
    if (!sender)
      return null
    // The assertion relies on stored district ids being known: `runShopSendAddrUpdate` refuses
    // unknown ones before it saves.
    const [province, city, district] = regionsOfDistrict(sender.districtId)!
    return { cityid1: sender.provinceId, cityid2: sender.cityId, cityid3: sender.districtId, cityid1Text: province.name, cityid2Text: city.name, cityid3Text: district.name, addr: sender.address }
  }),
  post(`${BASE}/runShopSendAddrUpdate`, (call) => {
    const { cityid1, cityid2, cityid3, addr } = call.input
    if (!regionsOfDistrict(cityid3) || !addr)
      refuse('请填写完整的发货地址')
    const party = partyForDelivery(call)
    // Replaces the whole list, so one address remains. It needs type 1, because `runShopSendAddr`
    // looks for that type. `updateSenderCity` runs once the new address is in place.
    party.addresses = [{ id: call.world.nextId(), type: 1, provinceId: Number(cityid1), cityId: Number(cityid2), districtId: Number(cityid3), address: `${addr}`, addressDetail: '' }]
    updateSenderCity(party)
  }),

  get(`${BASE}/runShopFastTempList`, call => freightsOf(call, partyOf(call)).map((freight) => {
    const { area, text, ...fields } = freightRecord(freight)
    return { ...fields, specifyArea: area, specifyFreight: text }
  })),
  post<FreightForm>(`${BASE}/runShopFastTempUp`, (call) => {
    const template = parseFreight(call.input)
    // A given id must exist, and the parsed fields then overwrite that template in place. A
    // missing, empty or zero id adds a new template.
    if (call.input.id)
      Object.assign(find(freightsOf(call, partyForFreights(call)), call.input.id, '运费模板'), template)
    else
      call.world.freights.push({ id: call.world.nextId(), shopId: partyForFreights(call).id, ...template })
  }),
  post<Numeric[]>(`${BASE}/runShopFastTempDel`, call => call.input.forEach(id => deleteFreight(call.world, find(freightsOf(call, partyForDelivery(call)), id, '运费模板')))),
]
