/*
 * Lays out the form for a bid on one auction and decides when it may be sent. Hooks deliver the
 * phase of the auction, what the buyer still needs, the saved shipping rate and the state of a
 * running submission; two flags made from them open the form or show that the rate is still being
 * asked about. The button in the footer knows no amount: it calls submit on the field through a
 * ref. Once the auction is won, a button to the checkout takes its place.
 */
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { ActionsRequired } from '../../components/buying/ActionsRequired.tsx'
import { ChangeShipping } from '../../components/buying/ChangeShipping.tsx'
import { TermsText } from '../../components/buying/TermsText.tsx'
import { useBuyerNeeds } from '../../components/buying/useBuyerNeeds.ts'
import { useOpenCheckout } from '../../components/buying/useOpenCheckout.ts'
import { BidHistory } from '../../components/listings/BidHistory.tsx'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { bidForm } from '../../store/buying/bids.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { AuctionClock } from './AuctionClock.tsx'
import { BidField, type BidFieldHandle } from './BidField.tsx'
import { BidShipping } from './BidShipping.tsx'
import { BidTitle } from './BidTitle.tsx'
import { BidToBeat } from './BidToBeat.tsx'
import { useAuction } from './useAuction.ts'
import { useSavedRate } from './useSavedRate.ts'

/** Somebody names the most that they would pay; the auction bids for them, up to that. */
export const BidListingScreen = ({ listingId }: { listingId: string }) => {
  const auction = useAuction(listingId)
  const { phase, endsAt, standing, outcome, orderId } = auction
  const openCheckout = useOpenCheckout()
  const { isReady, hasRate } = useBuyerNeeds(listingId)
  const { isLoading } = useSelector(selectSubmission(bidForm(listingId)))
  // Null until the field has mounted, hence the optional call in the footer.
  const field = useRef<BidFieldHandle>(null)
  const isOver = phase === 'over'
  const shipping = useSavedRate(listingId)
  // Nobody binds themselves to a price for shipping that they have not seen.
  const isAsking = isReady && !isOver && shipping.isHeld === undefined && !shipping.error
  // isHeld has three states, and only true opens the form. While it is undefined without an error,
  // the button shows as loading; when it is false, or undefined with an error, the button is
  // disabled and BidShipping offers the way on.
  const isOpen = isReady && shipping.isHeld === true && !isOver

  // An outcome of won exists only together with an agreed order, so orderId is set when the
  // checkout opens, and the payment goes to that order.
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
            loading={isLoading || isAsking}
            disabled={!isOpen && !isAsking}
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
          <BidShipping listingId={listingId} {...shipping} />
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
