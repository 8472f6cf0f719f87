/*
 * Pulls the page by different distances and from different scroll positions, and checks that only
 * a long downward pull at the very top reloads it.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { drag } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import MRefresh from './m-refresh.vue'

it('reloads after a long pull from the top of the page', async () => {
  const isLoading = ref(false)
  const refresh = vi.fn(() => void (isLoading.value = true))
  await visitHost(() => h(MRefresh, { isLoading: isLoading.value, onRefresh: refresh }, () => h('p', { style: 'height: 3000px' }, '内容')))
  await expect.element(screen().getByText('内容')).toBeVisible()
  const content = screen().getByText('内容').element()
  const scroller = content.closest('.screen-scroll')!

  const pull = (distance: number) => drag(content, [0, 100], [0, 100 + distance])

  // The first pull is too short, and the second goes the wrong way.
  pull(150)
  pull(-400)
  expect(refresh).not.toHaveBeenCalled()

  // Listens before it scrolls and waits one more frame, so that the view knows its new position.
  // The position has to change, or no scroll event comes and the promise stays open.
  const scrollTo = (top: number) => new Promise((scrolled) => {
    scroller.addEventListener('scroll', () => requestAnimationFrame(scrolled), { once: true })
    scroller.scrollTop = top
  })
  await scrollTo(200)
  pull(400)
  expect(refresh).not.toHaveBeenCalled()

  await scrollTo(0)
  pull(400)
  expect(refresh).toHaveBeenCalledOnce()
  await expect.element(screen().getByText('努力刷新中')).toBeVisible()
  isLoading.value = false
  await expect.element(screen().getByText('努力刷新中')).not.toBeInTheDocument()
})
