import type { ApiError } from '../domain/errors.ts'
import { t } from './t.ts'

interface Failure {
  readonly status?: number
  readonly apiErrors?: readonly unknown[]
}

/** Why a bid was not taken, or does not lead. Whoever leads has bid before, perhaps on another device. */
export function whyNoBid({ status, apiErrors: [reason] = [] }: Failure, isLeading = false) {
  if (!status) return t('screen:checkout:NoAnswer')
  switch ((reason as ApiError | undefined)?.code) {
    case 'outbid-exception':
      return t('screen:listing:Outbid')
    case 'bid-too-low':
      return t(isLeading ? 'screen:listing:OwnBidIsHigher' : 'screen:listing:EditListingPriceStepPriceTooLow')
    case 'auction-ended':
    case 'listing-not-for-sale':
      return t('screen:listing:AuctionEnded')
    case 'shipping-rate-changed':
      return t('screen:checkout:ShippingChanged')
    default:
      return t('screen:form:Error')
  }
}
