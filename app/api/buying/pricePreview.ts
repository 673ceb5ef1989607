import type { SavedRate } from '../../domain/buying/shippingRates.ts'
import type { PricePreview } from '../../domain/records/lineItems.ts'
import { transactionLineItemsWithShipping } from '../backendOperations.ts'
import type { QueryConfig } from '../query.ts'
import type { Token } from '../tokenStore.ts'
import { uuid } from '../uuid.ts'

interface OfferToPrice {
  readonly listingId: string
  /** In dollars; null stands for the listing's own price. */
  readonly amount: number | null
  /** How the buyer wants it sent; sellers have chosen nothing. */
  readonly rate?: SavedRate
}

/** What an offer would cost its buyer and bring its seller. */
export const previewOffer = (
  { listingId, amount, rate }: OfferToPrice,
  token: Token | null,
): QueryConfig<PricePreview> => ({
  call: () =>
    transactionLineItemsWithShipping(
      {
        listingId: uuid(listingId),
        orderData: { quantity: 1 },
        params: { shippingAddressTo: rate?.shippingAddressTo ?? {}, shippingRateId: rate?.id ?? null },
        amount,
        rateAmount: rate?.amount,
      },
      token,
    ),
  transform: ({ lineItems, payinTotal, payoutTotal }: PricePreview) => ({ lineItems, payinTotal, payoutTotal }),
  update: {},
})
