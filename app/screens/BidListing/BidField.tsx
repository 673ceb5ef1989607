import { type Ref, useImperativeHandle } from 'react'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { PriceInput } from '../../components/ui/form/PriceInput.tsx'
import { useKeptForm } from '../../components/ui/form/useKeptForm.ts'
import { useSave } from '../../components/ui/form/useSave.ts'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { retryNow } from '../../device/lifecycle/retryLater'
import { getBidNews } from '../../domain/buying/bids.ts'
import { formatMoney, readDollars } from '../../domain/money.ts'
import { isRefusedFor } from '../../domain/orders/purchase.ts'
import { t } from '../../i18n/t.ts'
import { whyNoBid } from '../../i18n/whyNoBid.ts'
import { bidForm, placeBid } from '../../store/buying/bids.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { BidNewsLine } from './BidNewsLine.tsx'
import { bidRules } from './bidRules.ts'
import { confirmed } from './confirmed.ts'
import type { Auction } from './useAuction.ts'

export interface BidFieldHandle {
  submit: () => void
}
interface Props {
  ref: Ref<BidFieldHandle>
  listingId: string
  auction: Auction
  /** Bids are taken now. */
  isOpen: boolean
}

const initial = { price: '' }

/** The amount and what became of it. It holds the form by itself, so that a key draws nothing of the page around it. */
export const BidField = ({ ref, listingId, auction, isOpen }: Props) => {
  const { standing } = auction
  const userId = useSelector(selectCurrentUserId)
  const current = useSelector(selectListingPrice(listingId))
  const route = bidForm(listingId)
  const form = useKeptForm(route, { schema: bidRules(current?.amount, standing === 'leads'), initial })
  const { send, isLoading, isSaved, error } = useSave(route, form.changes)

  const bidOf = (dollars: number) => ({ amount: dollars * 100, currency: current?.currency ?? 'USD' })
  const submit = form.submit(({ price }) => {
    const bid = bidOf(price)
    if (isOpen && !isLoading) confirmed(bid, () => send(placeBid(bid, listingId, userId)))
  })
  useImperativeHandle(ref, () => ({ submit }))

  const refusal = error ? (isRefusedFor('outbid-exception')(error) ? 'outbid' : 'other') : undefined
  const news = getBidNews({ ...auction, refusal })
  const isPlaced = isSaved && (news === 'leads' || !news)
  return (
    <>
      {auction.phase !== 'over' && (
        <PriceInput
          {...form.text('price')}
          aria-label={t('screen:listing:MaxBid')}
          currencyLabel="$"
          placeholder={t('screen:listing:PlaceHighBid')}
          onSubmitEditing={submit}
        />
      )}
      {refusal === 'other' && <ErrorBanner text={whyNoBid(error!, standing === 'leads')} />}
      <BidNewsLine news={news} placed={isPlaced ? formatMoney(bidOf(readDollars(form.values.price))) : undefined} />
      {/* Below the field, which must not move away. Of a lost connection one box is enough. */}
      {auction.isOld && refusal !== 'other' && (
        <FailureBar text={t('screen:listing:BidsNotLoaded')} tryAgain={retryNow} />
      )}
    </>
  )
}
