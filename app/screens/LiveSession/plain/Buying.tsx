/*
 * Offers two ways to pay for one plant, at once or in 4, and both go through buy. That has the
 * payment settings checked first and then dispatches payListing with the cost worked out for this
 * show and plant. The success handler travels with the action, and when it is called it tells the
 * chat, opens the success modal and clears the payment state.
 */
import { useDispatch } from 'react-redux'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useChat } from '../../../components/live/channel/useMessages.ts'
import { useUserPaymentSettings } from '../../../components/live/channel/UserPaymentSettingsProvider.tsx'
import { useLiveCost } from '../../../components/live/useLiveCost.ts'
import type { LiveListingEvent } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { payListing, resetPaymentState } from '../../../store/live/purchase.ts'
import { selectPaymentState } from '../../../store/live/purchaseSelectors.ts'
import { dollars } from './PlantLine.tsx'
import { Control, Row } from './Section.tsx'

/** Buys a plant at once, for the sum that is shown. */
export const Buying = ({ plant }: { plant: LiveListingEvent }) => {
  const { listingId, title } = plant
  const dispatch = useDispatch()
  const { liveId, openSuccessModal } = useLive()
  const { publishSystemMessage } = useChat()
  const { withSettingsCheck, hasDefaultPaymentMethod } = useUserPaymentSettings()
  const cost = useLiveCost(liveId, plant)
  const { isPaying, isPayingWithKlarna, buyListingId } = useSelector(selectPaymentState(liveId))
  // The payment state belongs to the whole show, so the listing is compared too; otherwise each
  // plant's button would show as loading while one is being paid.
  const isThis = isPaying && buyListingId === listingId

  const handleSuccessPayment = (id: string, listingTitle: string) => {
    void publishSystemMessage(`just bought ${listingTitle}`, 'buy')
    openSuccessModal({ listingId: id, listingTitle })
    // The id and title arrive as arguments, so nothing above depends on the state that is cleared
    // here.
    dispatch(resetPaymentState(liveId))
  }
  const buy = (isKlarnaPayment: boolean) =>
    withSettingsCheck(
      () => {
        // The cost is that of the render whose button was pressed, so the total matches the sum in
        // its title. While no cost is known the title names no sum and the total is 0.
        const { total = 0 } = cost ?? {}
        dispatch(payListing({ liveId, listingId, total, isKlarnaPayment, handleSuccessPayment }))
      },
      // What the host brings needs no rate.
      !cost || !hasDefaultPaymentMethod,
    )

  return (
    <Row>
      <Control
        title={cost ? `Buy for ${dollars(cost.total)}` : 'Buy'}
        aria-label={`Buy ${title}${cost ? ` for ${dollars(cost.total)}` : ''}`}
        loading={isThis && !isPayingWithKlarna}
        onPress={() => buy(false)}
      />
      <Control
        title="Pay in 4"
        aria-label={`Pay for ${title} in 4`}
        loading={isThis && isPayingWithKlarna}
        onPress={() => buy(true)}
      />
    </Row>
  )
}
