import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import type { ListingStackParams } from '../../navigation/routes.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { AddressForm } from './AddressForm.tsx'
import { LookingForRates } from './LookingForRates.tsx'
import { useKnownAddress } from './useKnownAddress.ts'

type Params = ListingStackParams['Checkout']

/** Where an order is sent. Whoever has saved an address goes on by itself, and finds the form on the way back. */
export const CheckoutScreenContainer = ({ route }: { route: { params?: Params } }) => {
  const isKnown = useSelector(state => Boolean(selectMyUser(state).id))
  if (isKnown) return <AddressStep {...route.params} />
  return (
    <ScreenFrame back isModal>
      <NoRecordYet loading={<LookingForRates />} />
    </ScreenFrame>
  )
}

const AddressStep = (params: NonNullable<Params>) => {
  const { isGoingOn, start, send } = useKnownAddress(params)
  if (!isGoingOn) return <AddressForm listingId={params.listingId ?? ''} start={start} onSubmit={send} />
  return (
    <ScreenFrame back isModal>
      <LookingForRates />
    </ScreenFrame>
  )
}
