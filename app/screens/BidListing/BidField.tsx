import { type Ref, useImperativeHandle, useState } from 'react'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { PriceInput } from '../../components/form/PriceInput.tsx'
import { useForm } from '../../components/form/useForm.ts'
import { useSave } from '../../components/form/useSave.ts'
import type { Standing } from '../../domain/bids.ts'
import { isRefusedFor } from '../../domain/purchase.ts'
import { t } from '../../i18n/t.ts'
import { whyNoBid } from '../../i18n/whyNoBid.ts'
import { bidForm, placeBid } from '../../store/bids.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice } from '../../store/listingSelectors.ts'
import { bidRules } from './bidRules.ts'
import { confirmed } from './confirmed.ts'
import { StandingLine } from './StandingLine.tsx'
import { useUnsettledBid } from './useUnsettledBid.ts'

export interface BidFieldHandle {
  submit: () => void
}
interface Props {
  ref: Ref<BidFieldHandle>
  listingId: string
  standing?: Standing
  /** Bids are taken now. */
  isOpen: boolean
}

/** The amount and what became of it. It holds the form by itself, so that a key draws nothing of the page around it. */
export const BidField = ({ ref, listingId, standing, isOpen }: Props) => {
  const { userId, amount } = useUnsettledBid(listingId)
  const [initial] = useState({ price: amount })
  const current = useSelector(selectListingPrice(listingId))
  const form = useForm({ schema: bidRules(current?.amount, standing === 'leads'), initial })
  const { send, isLoading, error } = useSave(bidForm(listingId), form.changes)

  const submit = form.submit(({ price }) => {
    const bid = { amount: price * 100, currency: current?.currency ?? 'USD' }
    if (isOpen && !isLoading) confirmed(bid, () => send(placeBid(bid, listingId, userId)))
  })
  useImperativeHandle(ref, () => ({ submit }))

  const isOutbid = standing === 'outbid' || (standing !== 'leads' && isRefusedFor('outbid-exception')(error))
  return (
    <>
      <PriceInput
        {...form.text('price')}
        aria-label={t('screen:listing:MaxBid')}
        currencyLabel="$"
        placeholder={t('screen:listing:PlaceHighBid')}
        onSubmitEditing={submit}
      />
      {error && !isOutbid && <ErrorBanner text={whyNoBid(error)} />}
      <StandingLine standing={isOutbid ? 'outbid' : standing} />
    </>
  )
}
