import { asNow } from '@/kit/asNow'

/**
 * Others may change a record while it is edited here, and whatever is saved replaces all of it. So a field that nobody
 * has touched here since the record was `read` is saved as it stands by `now`. `formOf` tells what is saved of a record.
 *
 *     const before = editedRecord(() => sequenceGoodsDetail.http({ id }), chain => formOf(draftOf(chain)))
 */
export function editedRecord<Found, Form extends object>(detail: () => Promise<Found>, formOf: (found: NonNullable<Found>) => Form, merge = asNow<Form>) {
  let before: Found | undefined
  return {
    read: async () => before = await detail(),
    /** Where the record was read by the screen below. */
    begin: (found?: Found) => void (before = found),
    async now(form: Form): Promise<Form> {
      const found = await detail()
      if (!before || !found)
        return form
      return merge(form, formOf(before), formOf(found))
    },
  }
}

interface Spec { stockNumber?: unknown, img?: unknown }

/** A goods with a single spec. Its prices were checked together, and so stay together; its stock moves with every sale. */
export function editedGoods<Found, Form extends { shopGoodsVoList: Spec[] }>(detail: () => Promise<Found>, formOf: (found: NonNullable<Found>) => Form) {
  const apart = ({ shopGoodsVoList: [{ stockNumber, img, ...prices }, ...others], ...facts }: Form) => ({ ...facts, stockNumber, img, prices, others })
  const { read, now } = editedRecord(detail, found => apart(formOf(found)))
  return {
    read,
    async now(form: Form) {
      const { stockNumber, img, prices, others, ...facts } = await now(apart(form))
      return { ...facts, shopGoodsVoList: [{ ...prices, stockNumber, img }, ...others] } as unknown as Form
    },
  }
}
