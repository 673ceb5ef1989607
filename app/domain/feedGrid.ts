import type { Listing } from './records.ts'

/** A listing by its id, a card of the editors, or a heading. */
export type FeedCell<Card> =
  | string
  | { readonly key: string; readonly card: Card }
  | { readonly key: 'newListings' | 'otherListings'; readonly card?: undefined }

interface EditorialCard {
  readonly id: number | string
  readonly isHorizontal?: boolean | null
  readonly hasPriority?: boolean | null
}
/** Where an editorial card stands: how many places of the grid lie before it, of which a wide one takes two. */
export interface FeedPosition {
  readonly id: EditorialCard['id']
  readonly pos: number
}

/** Published or restocked after the last visit; where either time is unknown, it is not. */
export function isNewSince(lastVisitedAt: string | null, listing?: Listing) {
  const time: unknown = listing?.publicData.publishOrRestockTimestamp
  const published = typeof time === 'number' || typeof time === 'string' ? new Date(time).getTime() : NaN
  return published > Date.parse(lastVisitedAt ?? '')
}

export const takesRow = (cell: FeedCell<EditorialCard>) =>
  typeof cell !== 'string' && (!cell.card || Boolean(cell.card.isHorizontal))

interface Feed<Card> {
  readonly ids: readonly string[]
  /** Those of `ids` that were new when they came: they stand first, also once they count as new no more. */
  readonly newIds: readonly string[]
  readonly hasHeadings: boolean
  readonly cards: readonly Card[]
  readonly positions: readonly FeedPosition[]
}

/**
 * Two groups of listings, and among them the cards of the editors. Both groups only grow at their end and count their
 * places for themselves, so that nothing changes its neighbours while pages come in or when the headings go.
 */
export function makeFeedGrid<Card extends EditorialCard>({ ids, newIds, hasHeadings, cards, positions }: Feed<Card>) {
  const cells: FeedCell<Card>[] = []
  const cardsById = new Map(cards.map(card => [card.id, card]))
  let length = 0
  let isRowBegun = false
  const add = (cell: FeedCell<Card>) => {
    cells.push(cell)
    isRowBegun = !takesRow(cell) && !isRowBegun
  }

  const addGroup = (heading: 'newListings' | 'otherListings', group: readonly string[], before = 0) => {
    if (hasHeadings && group.length > 0) add({ key: heading })
    const waiting = positions.flatMap(({ id, pos }) => {
      const card = cardsById.get(id)
      return card ? [{ card, pos, key: `${heading} ${pos}` }] : []
    })
    let place = before
    for (const id of group) {
      const next = waiting[0]
      // A wide one begins a row.
      if (next && next.pos <= place && !(next.card.isHorizontal && isRowBegun)) {
        waiting.shift()
        add({ key: next.key, card: next.card })
        place += next.card.isHorizontal ? 2 : 1
      }
      add(id)
      place += 1
    }
    length = Math.max(length, place)
  }

  const areNew = new Set(newIds)
  // The row of their heading counts.
  addGroup('newListings', newIds, 2)
  addGroup(
    'otherListings',
    ids.filter(id => !areNew.has(id)),
  )
  return { cells, length }
}

const spacing = 15
const range = 10
const first = 13

/**
 * Every page brings each card once more, those with priority first. The next round is planned as soon as one has begun,
 * below all that is shown: a card that came later would push plants aside.
 */
export function planCards(
  cards: readonly EditorialCard[],
  planned: readonly FeedPosition[],
  length: number,
  random = Math.random,
): readonly FeedPosition[] {
  const round = planned.at(-cards.length)
  if (cards.length === 0 || (round && round.pos >= length)) return planned
  const start = Math.max(spacing * planned.length, round ? length : 0) + first
  const keyed = cards.map(card => ({ card, key: card.hasPriority ? -1 : random() }))
  return [
    ...planned,
    ...keyed
      .sort((a, b) => a.key - b.key)
      .map(({ card }, i) => ({ id: card.id, pos: start + spacing * i + Math.floor(range * random()) })),
  ]
}
