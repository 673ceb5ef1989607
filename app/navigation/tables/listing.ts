import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { purchaseIdOf } from '../../domain/buying/purchaseId.ts'
import {
  AskingInformationConnectionScreen,
  CheckoutConnectionScreen as ToBuy,
} from '../../screens/SignInPrompts/prompts.tsx'
import type { listingRoutes } from '../routes.ts'
import type { Table } from '../table.ts'
import { CardChoice } from './cards.ts'
import { AddressStep, MessageStep, offerForm, PaymentStep, RateStep, stepOf } from './checkout.ts'

/** It is also opened from live shows, over the room. */
export const ListingPage = onDemand(
  async () => (await import('../../screens/Listing/ListingScreenContainer.tsx')).ListingScreenContainer,
  { isLikely: true },
)

export const listingTable: Table<typeof listingRoutes> = {
  Listing: { screen: ListingPage },
  ListingMap: {
    screen: onDemand(async () => (await import('../../screens/ListingMap/ListingMapScreen.tsx')).ListingMapScreen),
    header: 'close',
  },
  AskListingInformation: {
    screen: onDemand(
      async () =>
        (await import('../../screens/AskListingInformation/AskListingInformationScreenContainer.tsx'))
          .AskListingInformationScreenContainer,
    ),
    signedOut: AskingInformationConnectionScreen,
  },
  Checkout: { screen: AddressStep, idOf: purchaseIdOf, as: 'sheet', signedOut: ToBuy },
  BidListing: {
    screen: onDemand(
      async () => (await import('../../screens/BidListing/BidListingScreenContainer.tsx')).BidListingScreenContainer,
    ),
    as: 'sheet',
    signedOut: ToBuy,
  },
  MakeListingOffer: offerForm,
  CheckoutShippingRatesStep: { screen: RateStep, signedOut: ToBuy, ...stepOf },
  CheckoutMessageStep: { screen: MessageStep, header: 'close', signedOut: ToBuy, ...stepOf },
  CheckoutPaymentStep: { screen: PaymentStep, signedOut: ToBuy, ...stepOf },
  SelectPaymentMethodCard: { screen: CardChoice, signedOut: ToBuy },
}
