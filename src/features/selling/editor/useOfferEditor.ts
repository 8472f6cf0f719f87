import type { ValidationError } from './goodsBasics'
import type { Numeric } from '@/records/user'
import { inject } from 'vue'
import { useDraft } from '@/kit/editing/useDraft'
import { confirmResend } from '@/kit/saving/confirmResend'
import { screenKey } from '@/shell/hooks'
import { showValidationError } from './goodsBasics'
import { mergeOffer } from './mergeOffer'

interface Operation<Params, Reply = unknown> {
  http: (params: Params) => Promise<Reply>
}

interface Editing<Found, Draft, Form> {
  detail: Operation<{ id: Numeric }, Found | undefined>
  /** Loads what else the editor needs to know. */
  beside?: () => Promise<unknown>
  /** Of an offer as the server has it, or of a new one. */
  toDraft: (found: Partial<Found>) => Draft
  /** The first thing for which it can't be saved. */
  validationError: (draft: Draft) => ValidationError | undefined
  /** Merges the draft with what others have saved since it was loaded. */
  merge?: (edited: Draft, base: Draft, current: Draft) => Draft
  toForm: (draft: Draft) => Form
  add: Operation<Form>
  edit: Operation<Form & { id: Numeric }>
  /** Whose offer it is, for somebody with several shops. */
  shopId?: Numeric
  /** How many screens lead from the list to a new one. */
  stepsToNew?: number
}

/**
 * For screens on which something to sell is made, or changed where the address carries its `id`;
 * `<editor-shell :of>` shows the draft and saves it.
 */
export function useOfferEditor<Found extends object, Draft extends { name: string }, Form extends object>(
  { detail, beside, toDraft, validationError, merge = mergeOffer, toForm, add, edit, shopId = '', stepsToNew = 1 }: Editing<Found, Draft, Form>,
) {
  const { id } = useQuery()
  const { route } = inject(screenKey)!
  async function load() {
    const [found] = await Promise.all([id ? detail.http({ id }) : {}, beside?.()])
    return found ? toDraft(found) : null
  }
  // Nobody else can have changed a new one.
  const { mergeServerChanges, submit, ...draft } = useDraft(load, `${route}/${shopId}/${id ?? ''}`, id ? merge : undefined)
  const { record } = draft

  const form = () => toForm(record.value!)
  function isSound() {
    const wrong = validationError(record.value!)
    if (wrong)
      void showValidationError(wrong)
    return !wrong
  }
  async function change() {
    await mergeServerChanges()
    // What a colleague has saved meanwhile may not go with what was changed here.
    return isSound() ? edit.http({ ...form(), id }) : Promise.reject()
  }
  const create = confirmResend(route)
  function save() {
    if (!isSound())
      return
    return submit(() => id ? change() : create(record.value!.name, () => add.http(form())), '保存成功', id ? 1 : stepsToNew)
  }
  return { ...draft, save }
}
