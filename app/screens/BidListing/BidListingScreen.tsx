import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { ActionsRequired } from '../../components/checkout/ActionsRequired.tsx'
import { ChangeShipping } from '../../components/checkout/ChangeShipping.tsx'
import { useBuyerNeeds } from '../../components/checkout/useBuyerNeeds.ts'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { PriceInput } from '../../components/form/PriceInput.tsx'
import { useForm } from '../../components/form/useForm.ts'
import { useSave } from '../../components/form/useSave.ts'
import { doneBar } from '../../components/form/doneBar.ts'
import { BidHistory } from '../../components/listing/BidHistory.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { TermsText } from '../../components/TermsText.tsx'
import { BASE } from '../../components/theme.ts'
import { isRefusedFor } from '../../domain/purchase.ts'
import { t } from '../../i18n/t.ts'
import { whyNoBid } from '../../i18n/whyNoBid.ts'
import { bidForm, placeBid } from '../../store/bids.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice } from '../../store/listingSelectors.ts'
import { AuctionClock } from './AuctionClock.tsx'
import { BidTitle } from './BidTitle.tsx'
import { BidToBeat } from './BidToBeat.tsx'
import { bidRules } from './bidRules.ts'
import { confirmed } from './confirmed.ts'
import { StandingLine } from './StandingLine.tsx'
import { useAuction } from './useAuction.ts'
import { useUnsettledBid } from './useUnsettledBid.ts'

/** Somebody names the most that they would pay; the auction bids for them, up to that. */
export const BidListingScreen = ({ listingId }: { listingId: string }) => {
  const { userId, amount } = useUnsettledBid(listingId)
  const [initial] = useState({ price: amount })
  const { phase, endsAt, standing } = useAuction(listingId)
  const { isReady, hasRate } = useBuyerNeeds(listingId)
  const current = useSelector(selectListingPrice(listingId))
  const form = useForm({ schema: bidRules(current?.amount, standing === 'leads'), initial })
  const { send, isLoading, error } = useSave(bidForm(listingId), form.changes)

  const isOpen = isReady && phase !== 'over'
  const submit = form.submit(({ price }) => {
    const bid = { amount: price * 100, currency: current?.currency ?? 'USD' }
    if (isOpen && !isLoading) confirmed(bid, () => send(placeBid(bid, listingId, userId)))
  })
  const isOutbid = standing === 'outbid' || (standing !== 'leads' && isRefusedFor('outbid-exception')(error))

  return (
    <ScreenFrame
      back
      isModal
      rightElement={<AuctionClock endsAt={endsAt} isOver={phase === 'over'} />}
      scroll={{ bar: doneBar }}
      footer={
        <>
          <ActionsRequired listingId={listingId} />
          {error && !isOutbid && <ErrorBanner text={whyNoBid(error)} />}
          <Button title={t('screen:listing:PlaceBid')} loading={isLoading} disabled={!isOpen} onPress={submit} />
        </>
      }
      contentStyle={styles.page}
    >
      <BidTitle listingId={listingId} isWatched={phase === 'closing'} />
      <BidToBeat listingId={listingId} />
      <PriceInput
        {...form.text('price')}
        aria-label={t('screen:listing:MaxBid')}
        currencyLabel="$"
        placeholder={t('screen:listing:PlaceHighBid')}
        onSubmitEditing={submit}
      />
      <StandingLine standing={isOutbid ? 'outbid' : standing} />
      {hasRate && !standing && <ChangeShipping listingId={listingId} />}
      {isReady && <TermsText textKey="screen:listing:PlaceBidDisclaimer" />}
      {isReady && <BidHistory listingId={listingId} />}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ page: { gap: BASE / 2, paddingBottom: BASE } })
