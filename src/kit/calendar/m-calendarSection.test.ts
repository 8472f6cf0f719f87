/*
 * Drives the two calendar dialogs as a person would, by taps on tabs, days and arrows, and checks
 * what they show and what they pass to `onSure`. The tests share one fixed day, 5 March 2024, so
 * arrow presses lead to known months. Tests that reopen a dialog keep its `state` in a ref, which
 * the handlers set to false.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { button, expectMessage, tab } from '@tests/person'
import { beforeEach, expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import MCalendar from './m-calendar.vue'
import MCalendarSection from './m-calendarSection.vue'

// Only `Date` is faked, so real timers still run for polling and for the repeated steps of a held
// arrow.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 5, 14, 20) }))
it('allows a single day, but no range that ends before it starts', async () => {
  const sure = vi.fn()
  await visitHost(() => h(MCalendarSection, { state: true, onSure: sure }))

  await tab(/结束时间/).click()
  await expectMessage('请选择开始时间')
  await expect.element(tab(/开始时间/)).toHaveAttribute('aria-selected', 'true')

  await button('5').click()
  await tab(/结束时间/).click()
  await expect.element(button('4')).toBeDisabled()
  await button('10').click()
  await tab(/开始时间/).click()
  await expect.element(button('11')).toBeDisabled()
  // With 10 March as the end, the start can't lie in April either.
  await button('下一月').click()
  await expect.element(button('1')).toBeDisabled()
  await button('上一月').click()
  // The end is still 10 March, so choosing that day as the start gives a range of one day.
  await button('10').click()
  await button('确定').click()
  expect(sure).toHaveBeenCalledExactlyOnceWith(['2024-03-10', '2024-03-10'])
})

it('drops a cancelled choice', async () => {
  const state = ref(true)
  await visitHost(() => h(MCalendarSection, { state: state.value, chosen: ['2024-04-02 00:00:00', '2024-04-09'], onCancel: () => state.value = false }))
  // These taps change the shown month and the start, and reopening must reset both to `chosen`.
  await button('上一月').click()
  await button('1').click()
  await button('取消').click()
  await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
  state.value = true
  await expect.element(tab(/开始时间/)).toHaveTextContent('2024年4月2日')
  await expect.element(screen().getByRole('heading', { name: '2024年4月' })).toBeVisible()
})

it('opens the end day in the month of the start day', async () => {
  await visitHost(() => h(MCalendarSection, { state: true }))
  await button('下一月').click()
  await button('20').click()
  // April isn't the month of the faked clock, so an end tab that opened at today would fail here.
  await tab(/结束时间/).click()
  await expect.element(screen().getByRole('heading', { name: '2024年4月' })).toBeVisible()
  await expect.element(button('21')).toBeEnabled()
})

it('returns a day in parts, and shows it under its weekday', async () => {
  const sure = vi.fn()
  await visitHost(() => h(MCalendar, { state: true, onSure: sure }))
  await button('确定').click()
  await expectMessage('请选择时间')

  const middle = (element: Element) => Math.round(element.getBoundingClientRect().x + element.clientWidth / 2)
  // 1 April 2024 is a Monday, 1 September a Sunday.
  for (const [months, weekday] of [[1, '一'], [5, '天']] as const) {
    // The presses add up: one leads from March to April, five more lead to September.
    for (let month = 0; month < months; month++)
      await button('下一月').click()
    expect(middle(button('1').element())).toBe(middle(screen().getByText(weekday, { exact: true }).element()))
  }

  // From September 2024 this leads to September 2023, hence month index 8 and `M` '09' below.
  await button('上一年').click()
  await button('5').click()
  await button('确定').click()
  expect(sure).toHaveBeenCalledExactlyOnceWith({ YMD: '2023-09-05', timestamp: new Date(2023, 8, 5).getTime(), Y: '2023', M: '09', D: '05' })
})

it('starts with the day of the field that opens it', async () => {
  const state = ref(true)
  const chosen = ref('2026-11-30')
  const close = () => state.value = false
  // `sure` also closes the dialog, so that it can open a second time below.
  const sure = vi.fn(close)
  await visitHost(() => h(MCalendar, { state: state.value, chosen: chosen.value, onCancel: close, onSure: sure }))
  await expect.element(screen().getByRole('heading', { name: '2026年11月' })).toBeVisible()
  await button('确定').click()
  expect(sure).toHaveBeenCalledWith(expect.objectContaining({ YMD: '2026-11-30' }))
  await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
  // An empty `chosen` must clear the earlier day, or the second confirmation would return
  // 2026-11-30 again.
  chosen.value = ''
  state.value = true
  await button('确定').click()
  await expectMessage('请选择时间')
  expect(sure).toHaveBeenCalledOnce()
})

it('repeats a step while the user holds an arrow', async () => {
  await visitHost(() => h(MCalendar, { state: true }))
  const year = () => Number.parseInt(screen().getByRole('heading', { name: /年\d+月/ }).element().textContent)
  // `element()` doesn't wait, so the arrow has to be there before the next line.
  await expect.element(button('上一年')).toBeVisible()
  const arrow = button('上一年').element() as HTMLElement
  arrow.dispatchEvent(new PointerEvent('pointerdown'))
  // From 2024, a year below 2020 takes at least five steps, which a single tap can't make.
  await expect.poll(year).toBeLessThan(2020)
  arrow.dispatchEvent(new PointerEvent('pointerup'))
  const yearAfterHold = year()
  // The click at the end of holding makes no further step, but the next click does.
  arrow.click()
  expect(year()).toBe(yearAfterHold)
  arrow.click()
  await expect.poll(year).toBe(yearAfterHold - 1)
})
