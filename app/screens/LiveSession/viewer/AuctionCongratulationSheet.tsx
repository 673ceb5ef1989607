/*
 * Congratulates the winner of an auction and puts the payment for the plant right into the sheet.
 */
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { t } from '../../../i18n/t.ts'
import { CongratulationSheet } from '../CongratulationSheet.tsx'
import { PayWonPlant } from './PayWonPlant.tsx'

/** To whoever has won an auction. */
export const AuctionCongratulationSheet = () => {
  const { soldListing, auctionSuccessModal, closeAuctionSuccessModal } = useLive()
  // Text and action hang on this one value: with the flag down or no sold plant, both are
  // undefined together.
  const won = auctionSuccessModal ? soldListing : undefined
  return (
    <CongratulationSheet
      text={won && t('screen:live:AuctionCongratulation', { title: won.listingTitle })}
      close={closeAuctionSuccessModal}
      action={won && <PayWonPlant listingId={won.listingId} />}
    />
  )
}
