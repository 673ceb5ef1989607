import type { Purchase } from '../../api/buying/purchase.ts'
import { isSameAddress } from '../../domain/address.ts'
import type { Booking } from '../../domain/records/records.ts'
import { selectCurrentShippingRate, selectLiveCost, selectShipping } from '../../store/live/purchaseSelectors.ts'
import type { RootState } from '../../store/root.ts'
import { selectCurrentUserMembership, selectCurrentUserSavedAddress } from '../../store/users/currentUserSelectors.ts'

type LivePurchase = Purchase & Required<Pick<Purchase, 'show'>>

/** One plant of a show, sent as its buyer has chosen; nothing before that. */
export function livePurchaseIn(state: RootState, liveId: string, listingId: string): LivePurchase | undefined {
  const { listings, users } = state.entities
  const addressTo = selectCurrentUserSavedAddress(state)
  const cost = selectLiveCost(liveId, { listingId })(state)
  if (!addressTo || !cost) return undefined
  const listing = listings[listingId]
  const rate = listing?.publicData.ownShipping ? undefined : selectCurrentShippingRate(liveId)(state)
  const { title, publicData, authorId = '' } = listings[liveId] ?? {}
  return {
    listingId,
    listing,
    quantity: 1,
    addressTo,
    rateId: rate?.object_id ?? null,
    rateAmount: cost.rateAmount,
    membership: selectCurrentUserMembership(state),
    show: {
      liveId,
      liveName: title,
      liveStartDate: publicData?.liveDate,
      hostName: users[authorId]?.displayName,
      shippingAddressFrom: selectShipping(liveId)(state).shippingDetails?.shippingAddressFrom,
      shippoToken: rate?.servicelevel?.token,
    },
  }
}

/** Whether an order goes to the same place, by the same way. */
export function isSentSo({ attributes }: Booking, { addressTo, rateId }: Purchase) {
  const { shippingAddressTo, shippingRateId = null } = attributes.protectedData ?? {}
  return shippingRateId === rateId && isSameAddress(shippingAddressTo, addressTo)
}

/** The clocks of the devices and of the services differ by less. */
const doubt = 2000

/** What another device has bought since is not on this screen yet. */
export function knownSince({ liveScreen }: RootState, liveId: string) {
  const askedAt = liveScreen.rooms[liveId]?.askedAt
  return askedAt === undefined ? undefined : new Date(askedAt - doubt)
}
