import { parseLocal, parseTime, timeParts } from '@/app/time'

/** Returns the parts of a time, by default the current time. If a missing time must stay blank, use `formatTime`. */
export const $YMDHIS = (time: number | string | null = '') => timeParts(parseTime(time) ?? new Date())

export const $TOTIMER = (text: string) => parseLocal(text)

/** Formats a date: "M月dd日" gives 1月03日. */
export function $TIMEREVERT(format: string, date: number | string) {
  const time = typeof date === 'string' ? parseLocal(date) : new Date(date)
  if (Number.isNaN(time.getTime()))
    return ''
  const parts: [RegExp, number][] = [
    [/M+/, time.getMonth() + 1],
    [/d+/, time.getDate()],
    [/h+/, time.getHours()],
    [/m+/, time.getMinutes()],
    [/s+/, time.getSeconds()],
    [/q+/, Math.floor(time.getMonth() / 3) + 1],
    [/S/, time.getMilliseconds()],
  ]
  return parts.reduce(
    (text, [letters, value]) => text.replace(letters, run => run.length > 1 ? `${value}`.padStart(2, '0') : `${value}`),
    format.replace(/y{1,4}/, run => `${time.getFullYear()}`.slice(-run.length)),
  )
}

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

export function $WEEKDAYMAPPING(day: number | string) {
  if (!WEEKDAYS[Number(day)])
    console.info('weekDayMapping has error')
  return WEEKDAYS[Number(day)] ?? ''
}

/** Splits a number of seconds into days, hours, minutes and seconds. */
export function $SUM_DHIS(seconds: number | string) {
  const totalSeconds = Math.trunc(Number(seconds)) || 0
  if (totalSeconds < 60)
    return { dayTime: 0, hourTime: 0, minuteTime: 0, secondTime: totalSeconds }
  return {
    dayTime: Math.floor(totalSeconds / 86400),
    hourTime: Math.floor(totalSeconds % 86400 / 3600),
    minuteTime: Math.floor(totalSeconds % 3600 / 60),
    secondTime: totalSeconds % 60,
  }
}
