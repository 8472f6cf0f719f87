/*
 * Tests the format check by changing one part at a time of an otherwise valid number.
 */
import { expect, it } from 'vitest'
import { isIdCard } from './idCard'

const number = ({ province = '33', birth = '19920315', end = '0027' }) => `${province}0106${birth}${end}`

it('checks the province, the date and the last character of an ID number', () => {
  // 29990231 passes because month and day are checked separately, so 31 February counts as a date.
  const valid = [{}, { province: '71' }, { province: '82' }, { birth: '29990231' }, { end: '002x' }, { end: '002X' }]
  expect(valid.map(number).filter(text => !isIdCard(text))).toEqual([])

  // The line break after 0027 must fail too, so the pattern has to match the whole text.
  const invalid = [
    ...['16', '24', '38', '47', '55', '66', '72', '83'].map(province => ({ province })),
    ...['18991231', '19920015', '19921315', '19920300', '19920332'].map(birth => ({ birth })),
    ...['00X7', '002A', '027', '00270', '0027\n'].map(end => ({ end })),
  ]
  expect(invalid.map(number).filter(isIdCard)).toEqual([])
})
