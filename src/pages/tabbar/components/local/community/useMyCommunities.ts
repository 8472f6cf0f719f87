import { computed, ref, watch } from 'vue'
import { usePagedList } from '@/kit/usePagedList'
import { here } from './here'

/** The communities that somebody has joined, all of them from the start as places to swipe through: the records follow page by page. */
export function useMyCommunities() {
  const total = ref(0)
  const communities = usePagedList(async (page) => {
    const reply = await $API.community.client.myCommunity.http({ ...page, ...here() })
    if (page.page === 1)
      total.value = Number(reply?.total) || 0
    return reply
  }, {
    isLast: (reply, page) => !reply?.datas?.length || (page === 1 && reply.datas.length < 10),
  })
  const { list, loading, ended, more } = communities

  const slots = computed(() => {
    const length = ended.value || !list.value.length ? list.value.length : Math.max(total.value, list.value.length)
    return Array.from({ length }, (_, index) => list.value[index])
  })
  const current = ref(0)
  /** Missing while its page is on the way. */
  const community = computed(() => slots.value[current.value])

  function first() {
    current.value = 0
    return communities.first()
  }

  watch([current, () => list.value.length], ([index, loaded]) => {
    if (loaded >= 10 && index >= loaded - 4 && !loading.value)
      void more()
  })

  return { ...communities, first, slots, current, community }
}
