import type { Listing } from '../records/records.ts'

/** A listing by its id, a card of the editors, or a heading. */
export type FeedCell<Card> = string | Placed<Card> | Heading
interface Heading {
  readonly key: 'newListings' | 'otherListings'
  readonly card?: undefined
}
interface Placed<Card> {
  readonly key: string
  readonly card: Card
}

interface EditorialCard {
  readonly id: number | string
  readonly isHorizontal?: boolean
  readonly hasPriority?: boolean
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

/** The listings of one group, and among them the cards whose turn it is. */
function mix<Card extends EditorialCard>(
  ids: readonly string[],
  cards: readonly (Placed<Card> & FeedPosition)[],
  before: number,
) {
  const cells: FeedCell<Card>[] = []
  const waiting = [...cards]
  let place = before
  for (const id of ids) {
    const [next] = waiting
    // A wide one waits for the next row to begin.
    if (next && next.pos <= place && !(next.card.isHorizontal && place % 2)) {
      cells.push(next)
      waiting.shift()
      place += next.card.isHorizontal ? 2 : 1
    }
    cells.push(id)
    place += 1
  }
  return { cells, place }
}

/**
 * Two groups of listings, the new ones and the others. Each only grows at its end and counts its places for itself, so
 * that nothing changes its neighbours while pages come in or when the headings go.
 */
export function makeFeedGrid<Card extends EditorialCard>({ ids, newIds, hasHeadings, cards, positions }: Feed<Card>) {
  const cardsById = new Map(cards.map(card => [card.id, card]))
  const placed = (group: string) =>
    positions.flatMap(({ id, pos }) => {
      const card = cardsById.get(id)
      return card ? [{ key: `${group} ${pos}`, card, id, pos }] : []
    })
  const areNew = new Set(newIds)
  // The row of their heading counts.
  const fresh = mix(newIds, placed('new'), 2)
  const others = mix(
    ids.filter(id => !areNew.has(id)),
    placed('other'),
    0,
  )

  const isHeaded = hasHeadings && newIds.length > 0
  const heading = (key: 'newListings' | 'otherListings'): FeedCell<Card>[] => (isHeaded ? [{ key }] : [])
  // A card completes their last row; else the others would move up into it once the heading is gone.
  const spare = fresh.place % 2 ? cards.filter(card => !card.isHorizontal).slice(-1) : []
  const between = [...spare.map(card => ({ key: 'spare', card })), ...heading('otherListings')]
  return {
    cells: [
      ...heading('newListings'),
      ...fresh.cells,
      ...(others.cells.length > 0 ? between : []),
      ...others.cells,
    ] as readonly FeedCell<Card>[],
    /** How many places the longer group takes. */
    length: Math.max(fresh.place, others.place),
  }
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
