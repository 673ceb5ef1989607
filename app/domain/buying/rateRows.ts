import type { MyUser } from '../records/records.ts'
import { getIsMember, getIsStarterMember, MEMBERSHIP_STARTER, MEMBERSHIP_VERIFIED } from '../users/membership.ts'
import type { Rates, ShippingRate } from './shippingRates.ts'

/** What the rate step lists. */
export type RateRow =
  | { readonly kind: 'rate'; readonly rate: ShippingRate }
  /** What a plan would make of a rate, in dollars. */
  | { readonly kind: 'member'; readonly rate: ShippingRate; readonly plan: string; readonly amount: number }
  /** Somebody of the buyer's own who takes the plant abroad. */
  | { readonly kind: 'exporter' }

interface Facts extends Pick<Rates, 'rates' | 'noPromo' | 'hasNoFlatRates' | 'isDomesticShipping'> {
  readonly buyer: Pick<MyUser, 'privateData'>
  /** Plants of some sellers have a member's rate already. */
  readonly listing?: { readonly verified?: unknown; readonly starter?: unknown }
  readonly isFree: boolean
}

export const hasUps = (rates: readonly ShippingRate[]) =>
  rates.some(({ servicelevel }) => servicelevel?.token?.includes('ups'))

export function getRateRows({ rates, buyer, listing = {}, isFree, ...sent }: Facts): RateRow[] {
  const { noPromo, hasNoFlatRates, isDomesticShipping } = sent
  const [first] = rates
  const isPromoted = isDomesticShipping && hasUps(rates) && !noPromo && !hasNoFlatRates && !isFree
  const isMember = getIsMember(buyer)
  const rows: RateRow[] = []
  if (first && isPromoted && !listing.verified) {
    if (!isMember || getIsStarterMember(buyer))
      rows.push({ kind: 'member', rate: first, plan: MEMBERSHIP_VERIFIED, amount: 29.99 })
    if (!isMember && !listing.starter)
      rows.push({ kind: 'member', rate: first, plan: MEMBERSHIP_STARTER, amount: 35.99 })
  }
  rows.push(...rates.map(rate => ({ kind: 'rate', rate }) as const))
  if (!isDomesticShipping) rows.push({ kind: 'exporter' })
  return rows
}
