import type { Numeric, Paging } from '@/records/common'
import { computed, ref } from 'vue'
import { textOfFirstPage } from '@/kit/lists/textOfFirstPage'
import { usePagedList } from '@/kit/lists/usePagedList'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { warnIfUnanswered } from '@/kit/saving/warnIfUnanswered'
import { toastBriefly } from '@/platform/feedback'

/** A state of offers. `move` takes an offer off sale or puts it back on sale. */
interface OfferState {
  name: string
  move?: { name: string, done: string, run: (id: Numeric) => Promise<unknown> }
}

/**
 * Loads a seller's offers by state and name. `<offer-desk :of>` shows them.
 *
 *     const desk = useOffers(STATES, ({ name, ...page }, { status }) => list.http({ ...page, name, status }), '/pages/…/editGoods/index')
 */
export function useOffers<Offer extends { id: Numeric }, State extends OfferState>(
  states: State[],
  load: (query: Paging & { name: string }, state: State) => Promise<{ datas?: Offer[] } | undefined>,
  /** Route of the editor. Without an `id`, it creates an offer. */
  editor: string,
) {
  const tab = ref(0)
  const state = computed(() => states[tab.value])
  const search = ref('')
  const name = textOfFirstPage(search)
  const list = usePagedList<{ datas?: Offer[] } | undefined, Offer>(page => load({ ...page, name: name(page) }, state.value))
  onLoad(list.loadFirstPage)

  return {
    states,
    tab,
    state,
    list,
    search,
    async edit(id: Numeric = '') {
      await $askPage($urlEncode({ id }, editor))
      // The offer may be saved although the reply was lost.
      await list.refresh()
    },
    move: oneAtATime(async (offer: Offer) => {
      const { run, done } = state.value.move!
      try {
        await warnIfUnanswered(run(offer.id))
        toastBriefly(done)
      }
      finally {
        // Reloads after a failure, too, because the server may have moved the offer although the reply was lost.
        await list.refresh()
      }
    }, ({ id }) => id),
  }
}
