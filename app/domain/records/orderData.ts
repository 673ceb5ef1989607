import type { DeliveryAddress } from '../address.ts'
import type { Money } from '../money.ts'
import { flag, id, list, moment, money, needed, number, record, text } from '../shape.ts'
import type { Data } from './records.ts'

/** One price that was named, or agreed to, by either side. */
export interface OfferStep {
  /** "initiate", "update", "counter" or "accept" so far. */
  readonly action: string
  readonly createdAt?: string
  readonly displayName?: string
  readonly amount?: Money
}

/** What both sides of an order may know of it, as far as the app reads it. */
export interface OrderData extends Data {
  /** The show in which it was made. */
  readonly liveId?: string
  readonly liveName?: string
  /** What was bought together with the first plant. */
  readonly otherListing?: readonly { readonly id: string; readonly name?: string }[]
  readonly offerHistory?: readonly OfferStep[]
  /** The seller brings or sends the plant without a label of ours. */
  readonly ownShipping?: boolean
  readonly shippingAddressTo?: DeliveryAddress
  readonly shippingAddressFrom?: DeliveryAddress
  readonly shippingRateId?: string
  /** In dollars, of a rate at a fixed price of ours. */
  readonly shippingFlatRate?: number | string
  /** The order's payment at the provider. Only its buyer is told. */
  readonly stripePaymentIntents?: {
    readonly default?: {
      readonly stripePaymentIntentId?: string
      readonly stripePaymentIntentClientSecret?: string
    }
  }
}

const address = record<DeliveryAddress>({
  name: text,
  email: text,
  phone: text,
  street1: text,
  street2: text,
  city: text,
  state: text,
  zip: text,
  country: text,
  address: text,
})

export const orderShape = record<OrderData>({
  liveId: id,
  liveName: text,
  otherListing: list(record({ id: needed(id), name: text })),
  offerHistory: list(record<OfferStep>({ action: needed(text), createdAt: moment, displayName: text, amount: money })),
  ownShipping: flag,
  shippingAddressTo: address,
  shippingAddressFrom: address,
  shippingRateId: text,
  shippingFlatRate: value => number(value) ?? text(value),
  stripePaymentIntents: record({
    default: record({ stripePaymentIntentId: text, stripePaymentIntentClientSecret: text }),
  }),
})

/** What only the marketplace writes. */
export interface OrderMetadata extends Data {
  readonly shippingTransaction?: { readonly label_url?: string; readonly tracking_url_provider?: string }
  /** The film and the photo for its review, where they were stored before. */
  readonly starVouchVideoUrl?: string
  readonly starVouchPhotoUrl?: string
  readonly isInternationalShipping?: boolean
  readonly hasNotBeenOpenedByProvider?: boolean
  readonly hasNotBeenOpenedByCustomer?: boolean
  readonly messageNotRodeByProvider?: boolean
  readonly messageNotRodeByCustomer?: boolean
}
