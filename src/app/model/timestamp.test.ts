/*
 * Tests how times are read and formatted, including missing times, weekdays and countdowns.
 */
import { expect, it } from 'vitest'
import { formatTime } from '@/app/time'

/**
 * Months count from 0, so 2 is March. The time is local, so the expected text doesn't depend on
 * the time zone.
 */
const SUNDAY = new Date(2024, 2, 3, 8, 7, 9).getTime()

it('reads seconds, milliseconds and local text as the same time', () => {
  const record = $YMDHIS(SUNDAY)
  expect(record).toMatchObject({ YMDHIS: '2024-03-03 08:07:09', YMDHI: '2024-03-03 08:07', W: '日', W_NUM: 7, HT: '上午', timestamp: SUNDAY })
  expect($YMDHIS(SUNDAY / 1000)).toEqual(record)
  expect($YMDHIS(`${SUNDAY}`)).toEqual(record)
  expect($YMDHIS('2024-03-03 08:07:09')).toEqual(record)
  expect(formatTime('2024-03-03', 'YMD')).toBe('2024-03-03')
})

it('$YMDHIS uses the current time if a time is missing, formatTime stays blank', () => {
  expect(Math.abs($YMDHIS().timestamp - Date.now())).toBeLessThan(1000)
  expect([undefined, null, '', 0, 'soon'].map(value => formatTime(value))).toEqual(['', '', '', '', ''])
})

it('formats days and countdowns', () => {
  expect($TIMEREVERT('M月dd日', '2024-01-03')).toBe('1月03日')
  // Each pattern replaces only its first match: `yy` uses up the year, so `yyyy` stays as it is.
  expect($TIMEREVERT('yy/yyyy-MM-dd hh:m:s q S', new Date(2024, 10, 5, 0, 4, 9, 7).getTime())).toBe('24/yyyy-11-05 00:4:9 4 7')
  // Sunday is 0 here, whereas `W_NUM` above gives it 7.
  expect([0, 6, 7].map($WEEKDAYMAPPING)).toEqual(['周日', '周六', ''])
  // 90,061 = 86,400 + 3,600 + 60 + 1, so each part is 1.
  expect($SUM_DHIS(90_061)).toEqual({ dayTime: 1, hourTime: 1, minuteTime: 1, secondTime: 1 })
  expect($SUM_DHIS('59.9')).toEqual({ dayTime: 0, hourTime: 0, minuteTime: 0, secondTime: 59 })
})
