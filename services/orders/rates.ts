import { getOneDayUPSAmount } from '../../app/domain/selling/shippingBox.ts'
import { MEMBERSHIP_FREE, getPaidPlan } from '../../app/domain/users/membership.ts'
import type { User } from '../records.ts'
import type { Store } from '../store.ts'
import type { Address } from './address.ts'

/** What carriers offer, by the names under which rates are chosen. */
const services = {
  ups_next_day_air_saver: { carrier: 'ups', name: 'UPS Next Day Air Saver®', days: 1 },
  ups_2nd_day_air: { carrier: 'ups', name: 'UPS 2nd Day Air®', days: 2 },
  ups_ground: { carrier: 'ups', name: 'UPS® Ground', days: 4 },
  ups_export: { carrier: 'ups', name: 'UPS Worldwide Export', days: 7 },
  usps_priority: { carrier: 'usps', name: 'USPS Priority Mail', days: 3 },
} as const

type Token = keyof typeof services

export interface Parcel {
  readonly buyer: User
  readonly seller: User | undefined
  readonly to: Pick<Address, 'street1' | 'state' | 'country'>
  /** The country that it leaves. */
  readonly from: string
  readonly isLarge: boolean
}

/** Carriers take more for these, and give no discount. */
const isRemote = ({ to }: Parcel) => ['AK', 'HI', 'PR'].includes(to.state.toUpperCase())
const isDomestic = ({ to, from }: Parcel) => to.country.toUpperCase() === from.toUpperCase()

const dollarsBy = (membershipPlanId: string) => getOneDayUPSAmount({ myUser: { privateData: { membershipPlanId } } })!

/** At home the better plan of the two sides counts. */
const planFor = (parcel: Parcel) => {
  const buyers = getPaidPlan(parcel.buyer) ?? MEMBERSHIP_FREE
  const sellers = getPaidPlan(parcel.seller) ?? MEMBERSHIP_FREE
  return isDomestic(parcel) && dollarsBy(sellers) < dollarsBy(buyers) ? sellers : buyers
}

/** In dollars; what no carrier charges by itself depends on a plan. */
const pricesOf = (parcel: Parcel): readonly (readonly [Token, number | 'by plan'])[] => {
  const { to, isLarge } = parcel
  if (!isDomestic(parcel)) return [['ups_export', 'by plan']]
  const post = ['usps_priority', isRemote(parcel) ? 19.5 : isLarge ? 26 : 12.5] as const
  if (/\bp\.?\s*o\.?\s*box\b/i.test(to.street1)) return [post]
  if (isRemote(parcel)) return [['ups_2nd_day_air', 59], post]
  const ground = ['ups_ground', isLarge ? 38 : 22] as const
  return isLarge ? [ground, post] : [['ups_next_day_air_saver', 'by plan'], ground, post]
}

/** What a parcel costs by each way there is. */
export const ratesFor = (store: Store, parcel: Parcel, origin = '') => {
  const plan = planFor(parcel)
  const ordered = store.get('settings', 'rates')
  return pricesOf(parcel).map(([token, price]) => {
    const { carrier, name, days } = services[token]
    const isFlatRate = token === 'ups_next_day_air_saver'
    return {
      object_id: token,
      amount: Number(ordered?.[token] ?? (price === 'by plan' ? dollarsBy(plan) : price)).toFixed(2),
      currency: 'USD',
      provider_image_200: `${origin}/services/media/carriers/${carrier}.png`,
      servicelevel: { token, name },
      duration_terms: days === 1 ? 'Delivered on the next business day.' : `Delivered within ${days} business days.`,
      estimated_days: days,
      isFlatRate,
      ...(isFlatRate && { plan }),
      isIntlShipping: !isDomestic(parcel),
    }
  })
}

/** The rates with what the app needs to know to show them. */
export const rateList = (store: Store, parcel: Parcel, origin: string) => ({
  rates: ratesFor(store, parcel, origin),
  noPromo: parcel.isLarge,
  hasNoFlatRates: isRemote(parcel),
  isDomesticShipping: isDomestic(parcel),
  platformFees: 0,
})
