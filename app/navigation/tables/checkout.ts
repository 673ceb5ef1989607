import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { CheckoutConnectionScreen } from '../../screens/SignInPrompts/prompts.tsx'
import type { Row } from '../table.ts'

// The listing's stack and the one of discovery have these. Who looks at a plant may soon buy it.
export const AddressStep = onDemand(
  async () => (await import('../../screens/Checkout/CheckoutScreenContainer.tsx')).CheckoutScreenContainer,
  { isLikely: true },
)
export const RateStep = onDemand(
  async () => (await import('../../screens/Checkout/ShippingRatesScreen.tsx')).ShippingRatesScreen,
  { isLikely: true },
)
export const MessageStep = onDemand(
  async () => (await import('../../screens/Checkout/MessageScreen.tsx')).MessageScreen,
)
export const PaymentStep = onDemand(
  async () => (await import('../../screens/Checkout/PaymentScreen.tsx')).PaymentScreen,
  { isLikely: true },
)

/** The chat opens it, too. */
export const offerForm: Row = {
  screen: onDemand(
    async () =>
      (await import('../../screens/MakeListingOffer/MakeListingOfferScreenContainer.tsx'))
        .MakeListingOfferScreenContainer,
  ),
  idOf: ({ listingId = '' }: { listingId?: string }) => listingId,
  as: 'sheet',
  signedOut: CheckoutConnectionScreen,
}

/** Another plant may be bought over one that is. */
export const stepOf = { idOf: ({ purchaseId = '' }: { purchaseId?: string }) => purchaseId }
