import { registerService } from './registerService'

export interface PaymentPlugin {
  pay: (order: { provider: string, orderInfo: unknown }) => Promise<unknown>
}

const payment = registerService<PaymentPlugin>('Payment')

/** Opens the payment app with the order that the server signed. Resolves only if the payment succeeded. */
export const pay = (provider: string, orderInfo: unknown) => payment.pay({ provider, orderInfo })
