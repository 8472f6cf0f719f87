const twoDigits = (value: number) => `${value}`.padStart(2, '0')

/** The parts of a time in the phone's time zone. */
export function timeParts(time: Date) {
  const [Y, M, D] = [`${time.getFullYear()}`, twoDigits(time.getMonth() + 1), twoDigits(time.getDate())]
  const [H, I, S] = [twoDigits(time.getHours()), twoDigits(time.getMinutes()), twoDigits(time.getSeconds())]
  const hour = time.getHours()
  const YMD = `${Y}-${M}-${D}`
  return {
    Y,
    M,
    D,
    H,
    I,
    S,
    W: '日一二三四五六'[time.getDay()],
    HT: hour < 12 ? '上午' : hour < 18 ? '下午' : '晚上',
    /** Monday 1 to Sunday 7. */
    W_NUM: time.getDay() || 7,
    timestamp: time.getTime(),
    YMD,
    MD: `${M}-${D}`,
    YMDHIS: `${YMD} ${H}:${I}:${S}`,
    YMDHI: `${YMD} ${H}:${I}`,
    HI: `${H}:${I}`,
    HIS: `${H}:${I}:${S}`,
  }
}

/** Parses "2024-03-05", with or without a time, as local time. With dashes, browsers would read it as UTC or not at all. */
export const parseLocal = (text: string) => new Date(text.replaceAll('-', '/'))

/** Parses a time of the server: a number of ten digits is in seconds, any other in milliseconds. */
export function parseTime(value: unknown) {
  const text = `${value ?? ''}`
  const number = Number(text)
  const time = Number.isNaN(number) ? parseLocal(text) : new Date(text.length === 10 ? number * 1000 : number)
  return time.getTime() ? time : undefined
}

/** Formats a time of the server. A missing time gives blank text. */
export function formatTime(value: unknown, part: keyof ReturnType<typeof timeParts> = 'YMDHIS') {
  const time = parseTime(value)
  return time ? `${timeParts(time)[part]}` : ''
}
