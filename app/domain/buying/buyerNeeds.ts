import type { MyUser } from '../records/records.ts'

/** What a bid on a plant or a first offer for it takes: the services read both from the profile. */
export const getBuyerNeeds = ({ protectedData, cardPaymentMethods }: Partial<MyUser>, listingId: string) => {
  const hasRate = Boolean(protectedData?.shippingRatesByListing?.[listingId])
  const hasCard = Boolean(cardPaymentMethods?.length)
  return { hasRate, hasCard, isReady: hasRate && hasCard }
}
