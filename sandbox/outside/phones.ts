import type { World } from '../world'

/** An installed app, with whoever used it last. */
export interface Phone { clientId: string, userId?: number, hear?: (payload: unknown) => void }

function phoneOf({ phones }: Pick<World, 'phones'>, clientId: string) {
  const phone = phones.find(phone => phone.clientId === clientId) ?? { clientId }
  if (!phones.includes(phone))
    phones.push(phone)
  return phone
}

/** Every request tells whose phone it is. */
export function registerPhone(world: World, clientId: string | undefined, userId?: number) {
  if (clientId)
    phoneOf(world, clientId).userId = userId
}

/** The line on which a phone hears its messages; the result closes it. */
export function listenForPushes(world: World, clientId: string, hear: NonNullable<Phone['hear']>) {
  const phone = phoneOf(world, clientId)
  phone.hear = hear
  return () => {
    if (phone.hear === hear)
      phone.hear = undefined
  }
}

export const pushToUser = ({ phones }: World, userId: number, payload: unknown) => phones.filter(phone => phone.userId === userId).forEach(({ hear }) => hear?.(payload))
