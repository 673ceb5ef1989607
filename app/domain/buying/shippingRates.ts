import { type DeliveryAddress, isSameAddress } from '../address.ts'

/** One way to have a plant sent, as the carriers' service describes it. */
export interface ShippingRate {
  readonly object_id: string
  /** In dollars, as the carrier's service writes it. */
  readonly amount: number | string
  readonly currency?: string
  readonly provider_image_200?: string
  readonly servicelevel?: { readonly token?: string; readonly name?: string }
  readonly duration_terms?: string
  /** To our partner for exports, who sends it on. */
  readonly isIntlShipping?: boolean
  /** At a fixed price of ours, which depends on the plan. */
  readonly isFlatRate?: boolean
  readonly plan?: string
}

/** What somebody has chosen for the bids and offers that they make for a plant. */
export interface SavedRate {
  /** "ownShipping" where the seller sees to it. */
  readonly id: string
  /** ISO-8601. */
  readonly selectedAt: string
  readonly isDomesticShipping: boolean
  readonly shippingAddressTo?: DeliveryAddress
  /** In dollars. */
  readonly amount?: number | string
  readonly isFlatRate?: boolean
  readonly token?: string
}

/** To the same place, by the same way, for the same money. */
export const isSameRate = (one?: SavedRate, other?: SavedRate) =>
  one?.id === other?.id &&
  Number(one?.amount ?? 0) === Number(other?.amount ?? 0) &&
  isSameAddress(one?.shippingAddressTo, other?.shippingAddressTo)

/** What can be had to an address. */
export interface Rates {
  readonly rates: readonly ShippingRate[]
  /** Members get no better price either. */
  readonly noPromo?: boolean
  readonly hasNoFlatRates?: boolean
  readonly isDomesticShipping: boolean
  /** The seller brings or sends the plant, and no rate is needed. */
  readonly ownShipping: boolean
  /** The buyer's plan, by which they were asked for. */
  readonly membership?: string
}

/** Whether what was chosen earlier can still be had, for the same money. */
export const isStillOffered = (
  { id, amount }: Pick<SavedRate, 'id' | 'amount'>,
  { rates, ownShipping }: Pick<Rates, 'rates' | 'ownShipping'>,
) =>
  id === 'ownShipping'
    ? ownShipping
    : rates.some(rate => rate.object_id === id && Number(rate.amount) === Number(amount))

const flatServices: readonly string[] = ['ups_next_day_air_saver', 'ups_ground']
type Named = Pick<ShippingRate, 'servicelevel' | 'duration_terms'>
const isFlat = ({ servicelevel }: Named, isFlatRate?: boolean) =>
  isFlatRate === true && flatServices.includes(servicelevel?.token ?? '')

/** The key of a text, or the name that the carrier gave. */
export const getServiceLevelName = (rate: Named, isFlatRate?: boolean) =>
  isFlat(rate, isFlatRate) ? 'screen:checkout:ShippingRatesFlatUPSName' : (rate.servicelevel?.name ?? '')

export const getServiceLevelDurationTerms = (rate: Named, isFlatRate?: boolean) =>
  isFlat(rate, isFlatRate) ? 'screen:checkout:ShippingRatesFlatUPSDesc' : (rate.duration_terms ?? '')
