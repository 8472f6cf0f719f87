import type { Paging } from '@/records/common'
import type { Numeric } from '@/records/user'
import { computed, ref } from 'vue'
import { textOfFirstPage } from '@/kit/lists/textOfFirstPage'
import { usePagedList } from '@/kit/lists/usePagedList'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { toastBriefly } from '@/platform/feedback'

/** Where an offer stands, and how it leaves there: off sale, back on sale. */
interface OfferState {
  name: string
  move?: { name: string, done: string, run: (id: Numeric) => Promise<unknown> }
}

/**
 * What somebody offers, by its state and by name; `<offer-desk :of>` shows it.
 *
 *     const desk = useOffers(STATES, ({ name, ...page }, { status }) => list.http({ ...page, name, status }), '/pages/…/editGoods/index')
 */
export function useOffers<Offer extends { id: Numeric }, State extends OfferState>(
  states: State[],
  load: (query: Paging & { name: string }, state: State) => Promise<{ datas?: Offer[] } | undefined>,
  /** Makes a new one, or changes the one with this `id`. */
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
      // It may have been saved although nobody has heard of it.
      await list.refresh()
    },
    move: oneAtATime(async (offer: Offer) => {
      const { run, done } = state.value.move!
      try {
        await run(offer.id)
        toastBriefly(done)
      }
      finally {
        // Where it stands now, the server knows: what is over stays over, what failed may have been carried out unheard, and another tab may be open by now.
        await list.refresh()
      }
    }, ({ id }) => id),
  }
}
