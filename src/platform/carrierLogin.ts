import { registerService } from './registerService'

/** The look of the carrier's own authorisation page. */
interface CarrierPage {
  numberColor: string
  loginColor: string
  /** The button for another number; it ends the sign-in with the code 30002. */
  other: { title: string, color: string }
}

export interface CarrierLoginPlugin {
  prepare: () => Promise<void>
  login: (page: CarrierPage) => Promise<{ access_token: string, openid: string }>
  close: () => Promise<void>
}

const carrier = registerService<CarrierLoginPlugin>('CarrierLogin')

/** Resolves when the phone's own number can sign in with one tap. */
export const prepareCarrierLogin = () => carrier.prepare()

/** The carrier's page stays open until it is closed. A failure carries the carrier's `code`. */
export async function carrierLogin(page: CarrierPage) {
  const { access_token, openid } = await carrier.login(page)
  return { accessToken: access_token, openid }
}
export const closeCarrierLogin = () => carrier.close().catch(() => {})
