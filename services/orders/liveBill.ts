import { LINE_ITEM_EXTRA_UNITS, LINE_ITEM_UNITS, type LineItem } from '../../app/domain/records/lineItems.ts'
import type { Order } from '../records.ts'
import type { Store } from '../store.ts'
import { line, withTotals } from './prices.ts'

const isPlant = ({ code }: LineItem) => code === LINE_ITEM_UNITS || code.startsWith(LINE_ITEM_EXTRA_UNITS)

const sumOf = (alike: readonly [LineItem, ...LineItem[]]) => {
  const [{ code, includeFor }] = alike
  return line(
    code,
    includeFor,
    alike.reduce((sum, { lineTotal }) => sum + lineTotal.amount, 0),
  )
}

/** What somebody bought in a show as one bill: every plant but the first has its title, fees and shipping are sums. */
export const billOf = (store: Store, orders: readonly Order[]) => {
  const lines = orders.flatMap(({ lineItems, listingId }, place) => {
    const code = `${LINE_ITEM_EXTRA_UNITS}::${store.get('listings', listingId)?.title ?? ''}`
    return lineItems.map(one => (place > 0 && one.code === LINE_ITEM_UNITS ? { ...one, code } : one))
  })
  const others = Map.groupBy(
    lines.filter(one => !isPlant(one)),
    ({ code, includeFor }) => `${code} ${includeFor}`,
  )
  return withTotals([
    ...lines.filter(isPlant),
    ...[...others.values()].map(alike => sumOf(alike as [LineItem, ...LineItem[]])),
  ])
}
