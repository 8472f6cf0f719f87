import { registerService } from './registerService'

/** The style of the carrier's own sign-in page. */
interface CarrierPage {
  numberColor: string
  loginColor: string
  /** The button for another number. It rejects the sign-in with the code 30002. */
  other: { title: string, color: string }
}

export interface CarrierLoginPlugin {
  prepare: () => Promise<void>
  login: (page: CarrierPage) => Promise<{ access_token: string, openid: string }>
  close: () => Promise<void>
}

const carrier = registerService<CarrierLoginPlugin>('CarrierLogin')

/** Resolves if the user can sign in with the phone's own number. */
export const prepareCarrierLogin = () => carrier.prepare()

/** The carrier's page stays open until `closeCarrierLogin`. An error contains the carrier's `code`. */
export async function carrierLogin(page: CarrierPage) {
  const { access_token, openid } = await carrier.login(page)
  return { accessToken: access_token, openid }
}
export const closeCarrierLogin = () => carrier.close().catch(() => {})
