import type { ValidationError } from './goodsBasics'
import type { Numeric } from '@/records/common'
import { inject } from 'vue'
import { useDraft } from '@/kit/editing/useDraft'
import { confirmNextRecord } from '@/kit/saving/confirmResend'
import { screenKey } from '@/shell/hooks'
import { showValidationError } from './goodsBasics'
import { hasSameRows, mergeOffer } from './mergeOffer'

interface Operation<Params, Reply = unknown> {
  http: (params: Params) => Promise<Reply>
}

interface OfferEditorOptions<Saved, Draft, Form> {
  detail: Operation<{ id: Numeric }, Saved | undefined>
  /** Loads other data that the editor needs, such as categories. */
  loadExtras?: () => Promise<unknown>
  /** Gets a server record, or an empty object for a new offer. */
  toDraft: (saved: Partial<Saved>) => Draft
  /** Returns the first error that prevents saving. */
  validationError: (draft: Draft) => ValidationError | undefined
  /** Merges the draft with changes that other staff members saved since it was loaded. */
  merge?: (edited: Draft, base: Draft, current: Draft) => Draft
  toForm: (draft: Draft) => Form
  add: Operation<Form>
  edit: Operation<Form & { id: Numeric }>
  /** Keeps the drafts of a seller's shops apart. */
  shopId?: Numeric
  /** Number of screens to close after a new offer is saved. */
  stepsToNew?: number
}

/** Creates an offer, or edits the one with the route's `id`. `<editor-shell :of>` shows the draft and saves it. */
export function useOfferEditor<Saved extends object, Draft extends { name: string }, Form extends object>(
  { detail, loadExtras, toDraft, validationError, merge = mergeOffer, toForm, add, edit, shopId = '', stepsToNew = 1 }: OfferEditorOptions<Saved, Draft, Form>,
) {
  const { id } = useQuery()
  const { route } = inject(screenKey)!
  async function load() {
    const [saved] = await Promise.all([id ? detail.http({ id }) : {}, loadExtras?.()])
    return saved ? toDraft(saved) : null
  }
  const { mergeServerChanges, submit, ...draft } = useDraft(load, `${route}/${shopId}/${id ?? ''}`, id ? merge : undefined)
  const { record } = draft

  const form = () => toForm(record.value!)
  function isValid() {
    const error = validationError(record.value!)
    if (error)
      void showValidationError(error)
    return !error
  }
  async function change() {
    await mergeServerChanges(hasSameRows)
    // Changes of other staff members may conflict with the draft, so it is checked again.
    return isValid() ? edit.http({ ...form(), id }) : Promise.reject()
  }
  const create = confirmNextRecord('offer')
  function save() {
    if (!isValid())
      return
    return submit(() => id ? change() : create(record.value!.name, () => add.http(form())), '保存成功', id ? 1 : stepsToNew)
  }
  return { ...draft, save }
}
