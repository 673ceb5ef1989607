import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { BuyersPage } from '../../components/buying/BuyersPage.tsx'
import { OrderPage } from '../../components/orders/OrderPage.tsx'
import { useOrder } from '../../components/orders/useOrder.ts'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { fetchListing } from '../../store/listings/listing.ts'
import { selectIsStored } from '../../store/listings/listingSelectors.ts'
import { AddressForm } from './AddressForm.tsx'
import { LookingForRates } from './LookingForRates.tsx'
import { useKnownAddress } from './useKnownAddress.ts'
import { useLeaveUnless } from './useLeaveUnless.ts'

type Params = NonNullable<ListingStackParams['Checkout']>

/** Where an order is sent. Whoever has saved an address goes on by itself, and finds the form on the way back. */
export const CheckoutScreenContainer = ({ route }: { route: { params?: Params } }) => {
  const { listingId, bookingId } = route.params ?? {}
  const dispatch = useDispatch()
  const isStored = useSelector(selectIsStored(listingId ?? ''))

  // What was won or agreed on can be paid also where its listing is no longer to be had.
  const isExtra = Boolean(bookingId) && !isStored
  useEffect(() => {
    if (listingId && isExtra) dispatch(fetchListing(listingId))
  }, [dispatch, listingId, isExtra])

  return (
    <BuyersPage
      listingId={listingId}
      needsListing={!bookingId}
      isForSeller={Boolean(bookingId)}
      loading={<LookingForRates />}
    >
      {bookingId ? <OrderStep {...route.params} bookingId={bookingId} /> : <AddressStep {...route.params} />}
    </BuyersPage>
  )
}

/** An order from a bid or an offer has an address of its own: while it cannot be read, no other may take its place. */
const OrderStep = (params: Params & { bookingId: string }) => {
  const order = useOrder(params.bookingId)
  if (order.known) return <AddressStep {...params} />
  return <OrderPage {...order} loading={<LookingForRates />} />
}

const AddressStep = (params: Params) => {
  const { isGoingOn, isOver, send, tryAgain, ...known } = useKnownAddress(params)
  useLeaveUnless(!isOver)
  if (!isGoingOn && !isOver) return <AddressForm listingId={params.listingId ?? ''} {...known} onSubmit={send} />
  return (
    <ScreenFrame back isModal>
      {tryAgain ? <LoadFailed isPage tryAgain={tryAgain} /> : <LookingForRates />}
    </ScreenFrame>
  )
}
