import { describe, expect, test } from 'vitest'
import type { Listing } from '../records/records.ts'
import { type FeedPosition, isNewSince, makeFeedGrid, planCards, takesRow } from './feedGrid.ts'

const cards = [{ id: 'Card' }, { id: 'Other', isHorizontal: false }, { id: 'Wide', isHorizontal: true }]
const listings = (count: number, from = 0) => Array.from({ length: count }, (_, i) => String(from + i))

interface Shown {
  numberOfNew?: number
  hasHeadings?: boolean
  at?: readonly FeedPosition[]
}
/** The rows of the grid as one sees them; what takes a whole row stands alone. */
function rows(count: number, { numberOfNew = 0, hasHeadings = numberOfNew > 0, at = [] }: Shown = {}) {
  const ids = listings(count)
  // The new ones are the last to come.
  const newIds = numberOfNew > 0 ? ids.slice(-numberOfNew) : []
  const { cells } = makeFeedGrid({ ids, newIds, hasHeadings, cards, positions: at })
  const lines: string[][] = []
  for (const cell of cells) {
    const isWide = typeof cell !== 'string' && (!cell.card || cell.card.id === 'Wide')
    const name = typeof cell === 'string' ? cell : (cell.card?.id ?? cell.key)
    const last = lines.at(-1)
    if (!isWide && last?.length === 1 && !/^(Wide|\w+Listings)$/.test(last[0]!)) last.push(name)
    else lines.push([name])
  }
  return lines.map(line => line.join(' '))
}

describe('the grid', () => {
  test.each<[string, number, Shown, string[]]>([
    ['nothing', 0, {}, []],
    ['only plants, an odd number', 3, {}, ['0 1', '2']],
    [
      'new ones first, though they came last, and a card to complete their row',
      5,
      { numberOfNew: 3 },
      ['newListings', '2 3', '4 Other', 'otherListings', '0 1'],
    ],
    ['nothing but new ones', 2, { numberOfNew: 2 }, ['newListings', '0 1']],
    ['no headings after a visit elsewhere; the order stays', 4, { numberOfNew: 2, hasHeadings: false }, ['2 3', '0 1']],
    [
      'a card beside the last new one once the headings are gone',
      3,
      { numberOfNew: 1, hasHeadings: false, at: [{ id: 'Card', pos: 20 }] },
      ['2 Other', '0 1'],
    ],
    ['a card at its place', 4, { at: [{ id: 'Card', pos: 1 }] }, ['0 Card', '1 2', '3']],
    ['a wide card, which waits for the next row', 4, { at: [{ id: 'Wide', pos: 1 }] }, ['0 1', 'Wide', '2 3']],
    [
      'cards in their order, none beyond the last plant',
      4,
      {
        at: [
          { id: 'Wide', pos: 0 },
          { id: 'Other', pos: 3 },
          { id: 'Card', pos: 7 },
        ],
      },
      ['Wide', '0 Other', '1 2', '3'],
    ],
    ['no card that the editors took back', 2, { at: [{ id: 'Gone', pos: 1 }] }, ['0 1']],
  ])('shows %s', (_, count, shown, expected) => expect(rows(count, shown)).toEqual(expected))

  test('counts the heading above the new ones', () => {
    const grid = rows(20, { numberOfNew: 20, at: [{ id: 'Card', pos: 14 }] })
    expect(grid.slice(6, 9)).toEqual(['10 11', 'Card 12', '13 14'])
  })

  test('moves nothing but the headings while pages come in and when the headings go', () => {
    let ids = listings(48)
    let newIds = ids.slice(0, 5)
    let positions = planCards(cards, [], 0)
    let before: readonly unknown[] = []
    for (let page = 1; page <= 6; page++) {
      const { cells, length } = makeFeedGrid({ ids, newIds, hasHeadings: true, cards, positions })
      const others = cells.slice(cells.findIndex(cell => typeof cell !== 'string' && cell.key === 'otherListings') + 1)
      expect(others.slice(0, before.length)).toEqual(before)

      const plain = makeFeedGrid({ ids, newIds, hasHeadings: false, cards, positions }).cells
      expect(plain.slice(-others.length)).toEqual(others)
      // Rows above them are whole, so that they stay in their columns.
      const above = plain.slice(0, -others.length).map(cell => (takesRow(cell) ? 2 : 1))
      expect(above.reduce((sum, span) => sum + span, 0) % 2).toBe(0)

      before = others
      positions = planCards(cards, positions, length)
      // Among the next ones is a plant that came out a moment ago.
      ids = [...ids, ...listings(48, 48 * page)]
      newIds = [...newIds, String(48 * page + 7)]
    }
    expect(before.length).toBeGreaterThan(290)
  })
})

describe('the places of cards', () => {
  const many = Array.from({ length: 6 }, (_, id) => ({ id, hasPriority: id > 3 }))

  test('lie apart, each in a range of its own, with priority first', () => {
    for (const [random, offset] of [
      [0, 0],
      [0.999, 9],
    ] as const) {
      const planned = planCards(many, [], 0, () => random)
      expect(planned.map(({ pos }) => pos)).toEqual([13, 28, 43, 58, 73, 88].map(pos => pos + offset))
      expect(planned.slice(0, 2).map(({ id }) => id)).toEqual([4, 5])
    }
  })

  test('are planned in time, below all that is shown, and then kept', () => {
    const [card] = many
    let planned = planCards([card!], [], 0)
    for (const length of [49, 98, 147]) {
      const next = planCards([card!], planned, length)
      expect(next.slice(0, -1)).toEqual(planned)
      expect(next.at(-1)!.pos).toBeGreaterThan(length)
      expect(planCards([card!], next, length)).toBe(next)
      planned = next
    }
    expect(planCards([], [], 48)).toEqual([])
  })
})

test.each([
  [1_800_000_000_001, '2027-01-15T08:00:00.000Z', true],
  ['2027-01-15T08:00:00.001Z', '2027-01-15T08:00:00.000Z', true],
  [1_800_000_000_000, '2027-01-15T08:00:00.000Z', false],
  [undefined, '2027-01-15T08:00:00.000Z', false],
  [1_800_000_000_001, null, false],
  [1_800_000_000_001, '', false],
])('published at %s and last visited at %s: new is %s', (publishOrRestockTimestamp, lastVisitedAt, isNew) => {
  const listing = { publicData: { publishOrRestockTimestamp } } as unknown as Listing
  expect(isNewSince(lastVisitedAt, listing)).toBe(isNew)
})
