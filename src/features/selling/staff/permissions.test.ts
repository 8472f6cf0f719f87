/*
 * Checks how granting and revoking keep a root in step with its entries. Each case passes a
 * permission tree and the ids chosen so far, and compares the whole resulting array, so order
 * matters too.
 */
import { expect, it } from 'vitest'
import { isAllChosen, toggle } from './permissions'

/**
 * Root 1 holds tool 10 with permissions 11 and 12, and tool 20 without any. Ids are numbers here
 * but strings in the results.
 */
const root = { id: 1, childMenu: [{ id: 10, childMenu: [{ id: 11 }, { id: 12 }] }, { id: 20 }] }

it.each([
  ['the first entry brings its root', toggle(root, [], ['11']), ['11', '1']],
  ['the last one takes it along', toggle(root, ['11', '1'], ['11']), []],
  ['a tool and its permissions stand for themselves', toggle(root, ['11', '1'], ['10']), ['11', '1', '10']],
  ['what is granted elsewhere stays', toggle(root, ['99', '12', '1']), ['99', '12', '1', '10', '11', '20']],
  ['all that is ticked is cleared', toggle(root, ['10', '11', '12', '20', '1', '99']), ['99']],
])('%s', (_, chosen, expected) => expect(chosen).toEqual(expected))

// In the second call 12 is missing; having the root's own id doesn't make up for it.
it('counts as all chosen only with every permission', () => {
  expect(isAllChosen(root, ['10', '11', '12', '20'])).toBe(true)
  expect(isAllChosen(root, ['10', '11', '20', '1'])).toBe(false)
})

// Tool 10 isn't needed to count as all chosen, yet it is granted and revoked along with 11 and 12.
it('ignores tools if the root has no id', () => {
  const tree = { childMenu: root.childMenu.slice(0, 1) }
  expect(isAllChosen(tree, ['11', '12'])).toBe(true)
  expect(toggle(tree, ['11', '12', '99'])).toEqual(['99'])
  expect(toggle(tree, ['11'])).toEqual(['11', '10', '12'])
})
