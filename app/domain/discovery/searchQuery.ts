import { findSortOption } from '../listings/filters.ts'
import type { Data } from '../records/records.ts'

/** The ends of the price filter, in dollars. */
export const MIN_PRICE_FILTER = 1
export const MAX_PRICE_FILTER = 16_000

/** What the filters sheet adds to a search: an order, a range of prices in dollars, and `field:option` as ticked. */
export interface Choices {
  readonly sort?: string
  readonly pub_currentAmount?: readonly [from?: number, to?: number]
  readonly [option: string]: unknown
}

export const defaultChoices: Choices = {
  sort: findSortOption('trending'),
  pub_currentAmount: [MIN_PRICE_FILTER, MAX_PRICE_FILTER],
}

const prices = ['price', 'pub_currentAmount']

/** What is left of the choices when a search has its own say on the same fields. */
export function choicesBeside(search: Data, choices: Choices): Choices {
  const named = new Set(Object.keys(search))
  if (prices.some(field => named.has(field))) prices.forEach(field => named.add(field))
  return Object.fromEntries(Object.entries(choices).filter(([key]) => !named.has(key.split(':')[0]!)))
}

/** What a search itself says of order and prices, as one chooses them beside it. */
export const choicesWithin = ({ sort, price, pub_currentAmount = price }: Data): Choices => ({
  ...(typeof sort === 'string' && { sort }),
  ...(typeof pub_currentAmount === 'string' && { pub_currentAmount: inDollars(pub_currentAmount) }),
})

/** Of `from,to` in cents, either of which may be left out. */
function inDollars(range: string): readonly [from?: number, to?: number] {
  const [from = 0, to = 0] = range.split(',').map(Number)
  const offered = (price: number) => Math.min(Math.max(price, MIN_PRICE_FILTER), MAX_PRICE_FILTER)
  return [offered(Math.ceil(from / 100) || MIN_PRICE_FILTER), offered(Math.floor(to / 100) || MAX_PRICE_FILTER)]
}

/**
 * In cents. The marketplace leaves the upper end out, people mean it too. An end that stands at its limit is open:
 * there are cheaper and dearer plants than one can choose.
 */
function rangeOf([from = MIN_PRICE_FILTER, to = MAX_PRICE_FILTER]: readonly [from?: number, to?: number]) {
  const ends = [from > MIN_PRICE_FILTER ? from * 100 : '', to < MAX_PRICE_FILTER ? to * 100 + 1 : '']
  return ends.some(Boolean) ? ends.join() : undefined
}

/** What was ticked last comes first. */
function optionsOf(choices: Choices): Data {
  const chosen: Record<string, string[]> = {}
  for (const key of Object.keys(choices)) {
    const [field = '', option] = key.split(':')
    if (option !== undefined) (chosen[field] ??= []).unshift(option)
  }
  return Object.fromEntries(Object.entries(chosen).map(([field, options]) => [field, options.join(',')]))
}

/** A search as it is opened; under its label it is found again among the recent ones. */
export const namedSearch = (searchIdToSaveInHistory: string, filters: Data, displayValues: Data = {}): Data => ({
  ...filters,
  displayValues: { ...displayValues, searchIdToSaveInHistory },
})

/** What people call a search; one that came by a link has no name. */
export const getSearchLabel = ({ displayValues }: Data) =>
  (displayValues as { searchIdToSaveInHistory?: string } | undefined)?.searchIdToSaveInHistory ?? ''

/** What a search record keeps for people, and what it knows only as part of the history. */
export const withoutNotes = ({ search: _search, displayValues: _displayValues, date: _date, ...filters }: Data) =>
  filters

/** What the marketplace is asked: the search, and what was chosen beside it. */
export function getSearchQuery(search: Data, { pub_currentAmount: range, ...choices }: Choices = {}, sort?: string) {
  const filters = {
    ...withoutNotes(search),
    ...optionsOf(choices),
    ...(range && { price: undefined, pub_currentAmount: rangeOf(range) }),
  }
  const order = sort ?? findSortOption('trending')
  const types = order.includes('pub_auctionDateTimestamp') ? 'auction' : 'sell,auction'
  return { pub_type: types, ...filters, sort: order, minStock: 0, pub_isPrivate: false }
}
