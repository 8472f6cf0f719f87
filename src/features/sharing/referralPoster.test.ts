/*
 * Checks the poster's text lines for three partial users: a real name takes the place of the
 * nickname, and missing data adds no line.
 */
import { expect, it } from 'vitest'
import { referralPoster } from './referralPoster'

it.each([
  [{ realName: '林小满', nickName: '小满', mobile: '13800000001' }, ['姓名：林小满', '电话：13800000001']],
  [{ nickName: '小满' }, ['昵称：小满']],
  [{ mobile: '13800000001' }, ['电话：13800000001']],
])('shows what is known about %o', (user, texts) => {
  const { poster } = referralPoster({ id: 1, ...user }, '/h5')
  expect(poster!.flatMap(element => element.type === 'text' ? [element.content] : [])).toEqual(texts)
})
