/*
 * Checks that merging a draft with the server's record keeps both the user's change and a
 * colleague's, above all when the reply to a save was lost. One scenario runs through three merge
 * functions, and each entry in `KINDS` puts the same two numbers into its own shape of record. The
 * last test covers the comparison that decides whether two lists can be merged by row.
 */
import type { Merge } from '@/kit/editing/mergeChanges'
import { describe, expect, it } from 'vitest'
import { mergeChanges, mergeWithBases } from '@/kit/editing/mergeChanges'
import { mergeRights } from '../staff/permissions'
import { hasSameRows, mergeOffer } from './mergeOffer'

/**
 * Sorted, because the expected rights are listed in ascending order and `toEqual` compares arrays
 * by position.
 */
const mergeMember: Merge<{ rights: string[] }> = (edited, base, current) => ({ rights: mergeRights(edited.rights, base.rights, current.rights).sort() })

/** Builds a record from the value that the user changes and the one that only a colleague changes. */
const KINDS: [string, Merge<any>, (mine: number, other: number) => object][] = [
  ['a flat form', mergeChanges, (mine, other) => ({ price: `${mine}`, fee: `${other}` })],
  ['the specs of an offer', mergeOffer, (mine, other) => ({ matrix: { names: [], rows: [{ id: 1, price: mine }, { id: 2, price: other }] } })],
  ['the fields of a spec', mergeOffer, (mine, other) => ({ types: [{ id: 1, price: mine, stock: other }] })],
  // 50 and 7 stand for a granted permission.
  ['permissions', mergeMember, (mine, other) => ({ rights: [...mine === 50 ? ['91'] : [], ...other === 7 ? ['92'] : []] })],
]

describe.each(KINDS)('after a lost reply, %s', (_, merge, form) => {
  // The user has changed 50 to 5 and lost the reply.
  it.each([
    ['an undone change of a carried-out save', 50, 5],
    ['a kept change of a carried-out save', 5, 5],
    ['an undone change of a save that failed', 50, 50],
    ['a kept change of a save that failed', 5, 50],
  ])('saves %s as shown', (_, shown, onServer) => {
    // The bases are the record as loaded (50) and as sent (5). Against the loaded one alone, an
    // undone 50 would look untouched and give way to the server's 5. An `other` of 7 means that
    // the colleague changed nothing, 8 that the new value must come through.
    for (const other of [7, 8])
      expect(mergeWithBases(merge, form(shown, 7), [form(50, 7), form(5, 7)], form(onServer, other))).toEqual(form(shown, other))
  })
})

it('saves a further change after a lost reply', () => {
  // The server's "5" differs as text from the "5.0" that was sent, and the 6 typed since then must
  // still win.
  expect(mergeWithBases<{ price: string }>(mergeChanges, { price: '6' }, [{ price: '50' }, { price: '5.0' }], { price: '5' })).toEqual({ price: '6' })
})

// Rows match by id, then by label. A row with neither properties nor name is labelled by its whole
// JSON, so 甲 and 乙 differ. Lists of unequal length fail before any row is compared.
it.each<[string, object[], object[], boolean]>([
  ['another price', [{ id: 1, price: 5 }], [{ id: 1, price: 6 }], true],
  ['a new row that got its id', [{ name: '保洁' }], [{ id: 9, name: '保洁' }], true],
  ['a new row', [{ id: 1 }], [{ id: 1 }, { id: 2 }], false],
  ['another text', [{ type: 'text', text: '甲' }], [{ type: 'text', text: '乙' }], false],
])('compares the rows of lists: %s', (_, some, others, isSame) => expect(hasSameRows(some, others)).toBe(isSame))
