import { registerService } from './registerService'

export interface PaymentPlugin {
  pay: (order: { provider: string, orderInfo: unknown }) => Promise<unknown>
}

const payment = registerService<PaymentPlugin>('Payment')

/** Opens the payment app with what the server signed. Resolves only when it says that the money has moved. */
export const pay = (provider: string, orderInfo: unknown) => payment.pay({ provider, orderInfo })
