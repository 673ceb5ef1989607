/*
 * Switches between the form and the closing view of one negotiation. The order comes from the
 * store through useNegotiation, so an acceptance that reaches the store while somebody is typing
 * replaces the form at the next render.
 */
import { getStandingOffer } from '../../domain/buying/offers.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { AcceptedOffer } from './AcceptedOffer.tsx'
import { OfferForm } from './OfferForm.tsx'
import { useNegotiation } from './useNegotiation.ts'

type Props = { listingId: string } & ListingStackParams['MakeListingOffer']

/** Somebody names a price, until the two have agreed on one. */
export const MakeListingOfferScreen = ({ listingId, ...params }: Props) => {
  const negotiation = useNegotiation(listingId, params)
  const { order } = negotiation
  // Before the first offer there may be no order at all, which also leads to the form.
  return order && getStandingOffer(order)?.isAccepted ? <AcceptedOffer order={order} /> : <OfferForm {...negotiation} />
}
