import {
  AskingInformationConnectionScreen,
  CheckoutConnectionScreen as ToBuy,
} from '../../screens/SignInPrompts/prompts.tsx'
import type { ListingStackParams } from '../routes.ts'
import type { Table } from '../table.ts'

export const listingTable: Table<ListingStackParams> = {
  Listing: { planned: 'Plant' },
  ListingMap: { planned: 'Map', header: 'close' },
  AskListingInformation: { planned: 'Ask the seller', signedOut: AskingInformationConnectionScreen },
  Checkout: { planned: 'Delivery address', as: 'sheet', signedOut: ToBuy },
  BidListing: { planned: 'Place a bid', as: 'sheet', signedOut: ToBuy },
  MakeListingOffer: { planned: 'Make an offer', as: 'sheet', signedOut: ToBuy },
  CheckoutShippingRatesStep: { planned: 'Shipping', signedOut: ToBuy },
  CheckoutMessageStep: { planned: 'Message to the seller', header: 'close', signedOut: ToBuy },
  CheckoutPaymentStep: { planned: 'Payment', signedOut: ToBuy },
  SelectPaymentMethodCard: { planned: 'Choose a card', header: 'back', signedOut: ToBuy },
}
