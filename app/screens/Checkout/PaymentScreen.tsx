import { useRef, useState } from 'react'
import { PaymentPage } from '../../components/PaymentPage.tsx'
import { logAddPaymentMethod } from '../../device/analytics'
import type { ChosenCard } from '../../navigation/routes.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import type { StoredError } from '../../store/reducer.ts'
import { PaymentDetails } from './PaymentDetails.tsx'
import { PaymentRunning } from './PaymentRunning.tsx'
import { useCheckoutOrLeave } from './useCheckoutOrLeave.ts'
import { useStayWhilePaying } from './useStayWhilePaying.ts'

/** What is about to be bought, what it costs, and the way to pay it. */
export const PaymentScreen = () => {
  const { getState } = useStore()
  const { isPaying, isUnsure, rateId } = useSelector(state => state.checkoutScreen)
  const listingId = useCheckoutOrLeave(rateId !== undefined)
  useStayWhilePaying()
  // A refused card stays chosen.
  const [card, setCard] = useState<ChosenCard>()
  /** What was said of the card before is not said of this one. */
  const [oldError, setOldError] = useState<StoredError | null>(null)

  const isReported = useRef(false)
  const chooseCard = (chosen: ChosenCard) => {
    const { checkoutScreen, entities } = getState()
    setCard(chosen)
    if (chosen.id !== card?.id) setOldError(checkoutScreen.errorPayment)
    const listing = entities.listings[listingId]
    if (isReported.current || !listing || !checkoutScreen.preview) return
    isReported.current = true
    logAddPaymentMethod(checkoutScreen.preview.attributes, listing)
  }

  return (
    <>
      {isPaying ? (
        <PaymentRunning isUnsure={isUnsure} />
      ) : (
        <PaymentDetails listingId={listingId} card={card} oldError={oldError} onChooseCard={chooseCard} />
      )}
      <PaymentPage />
    </>
  )
}
