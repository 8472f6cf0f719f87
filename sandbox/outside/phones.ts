import type { World } from '../world'

/** An installed app and the user who used it last. */
export interface Phone { clientId: string, userId?: number, receive?: (payload: unknown) => void }

function phoneOf({ phones }: Pick<World, 'phones'>, clientId: string) {
  const phone = phones.find(phone => phone.clientId === clientId) ?? { clientId }
  if (!phones.includes(phone))
    phones.push(phone)
  return phone
}

/** Stores which user uses the phone; called for every request. */
export function registerPhone(world: World, clientId: string | undefined, userId?: number) {
  if (clientId)
    phoneOf(world, clientId).userId = userId
}

/** Connects a phone to its pushed messages. The result disconnects it. */
export function listenForPushes(world: World, clientId: string, receive: NonNullable<Phone['receive']>) {
  const phone = phoneOf(world, clientId)
  phone.receive = receive
  return () => {
    if (phone.receive === receive)
      phone.receive = undefined
  }
}

export const pushToUser = ({ phones }: World, userId: number, payload: unknown) => phones.filter(phone => phone.userId === userId).forEach(({ receive }) => receive?.(payload))
