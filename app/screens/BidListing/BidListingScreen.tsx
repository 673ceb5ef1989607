import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { BindingButton } from '../../components/BindingButton.tsx'
import { Button } from '../../components/Button.tsx'
import { ActionsRequired } from '../../components/checkout/ActionsRequired.tsx'
import { ChangeShipping } from '../../components/checkout/ChangeShipping.tsx'
import { useBuyerNeeds } from '../../components/checkout/useBuyerNeeds.ts'
import { useOpenCheckout } from '../../components/checkout/useOpenCheckout.ts'
import { doneBar } from '../../components/form/doneBar.ts'
import { BidHistory } from '../../components/listing/BidHistory.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { TermsText } from '../../components/TermsText.tsx'
import { BASE } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { bidForm } from '../../store/bids.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectSave } from '../../store/saves.ts'
import { AuctionClock } from './AuctionClock.tsx'
import { BidField, type BidFieldHandle } from './BidField.tsx'
import { BidShipping } from './BidShipping.tsx'
import { BidTitle } from './BidTitle.tsx'
import { BidToBeat } from './BidToBeat.tsx'
import { useAuction } from './useAuction.ts'

/** Somebody names the most that they would pay; the auction bids for them, up to that. */
export const BidListingScreen = ({ listingId }: { listingId: string }) => {
  const auction = useAuction(listingId)
  const { phase, endsAt, standing, outcome, orderId } = auction
  const openCheckout = useOpenCheckout()
  const { isReady, hasRate } = useBuyerNeeds(listingId)
  const { isLoading } = useSelector(selectSave(bidForm(listingId)))
  const field = useRef<BidFieldHandle>(null)
  const isOver = phase === 'over'
  const isOpen = isReady && !isOver

  return (
    <ScreenFrame
      back
      isModal
      rightElement={<AuctionClock endsAt={endsAt} isOver={isOver} />}
      scroll={{ bar: doneBar }}
      footer={
        outcome === 'won' ? (
          <Button
            title={t('screen:listing:buyNow')}
            onPress={() => openCheckout({ listingId, quantity: 1, bookingId: orderId })}
          />
        ) : (
          <BindingButton
            title={t('screen:listing:PlaceBid')}
            loading={isLoading}
            disabled={!isOpen}
            onPress={() => field.current?.submit()}
          />
        )
      }
      contentStyle={styles.page}
    >
      <BidTitle listingId={listingId} isWatched={phase === 'closing'} />
      <BidToBeat listingId={listingId} />
      <BidField ref={field} listingId={listingId} auction={auction} isOpen={isOpen} />
      {!isOver && (
        <>
          <BidShipping listingId={listingId} />
          {hasRate && !standing && <ChangeShipping listingId={listingId} />}
          {isReady && <TermsText textKey="screen:listing:PlaceBidDisclaimer" />}
          <ActionsRequired listingId={listingId} />
        </>
      )}
      {isReady && <BidHistory listingId={listingId} />}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE / 2, paddingBottom: BASE } })
