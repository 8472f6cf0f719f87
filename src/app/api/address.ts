import type { Numeric } from '@/records/common'
import type { AddressForm } from '@/records/person'
import type { ReceiveAddress } from '@/records/user'
import { del, get, post } from './endpoint'

/** The user's delivery addresses. */
export const address = {
  getAddressList: get('/app/user/address/getAddress', '用户地址列表')<void, ReceiveAddress[]>(),
  addAddress: post('/app/user/address/addAddress', '添加地址')<AddressForm>(),
  updateAddress: post('/app/user/address/updateAddress', '修改地址')<AddressForm & { id: Numeric }>(),
  deleteAddress: del('/app/user/address/deleteAddress', '删除地址')<Numeric[]>(),
}
