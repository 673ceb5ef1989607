/*
 * Shows what an order costs, seen from the buyer's or the seller's side, with a skeleton in its
 * place while useLiveBill is waiting. A button to the listing follows if the order names one and
 * has no liveId.
 */
import { BookingBreakdown } from '../../components/orders/BookingBreakdown.tsx'
import { BreakdownSkeleton } from '../../components/orders/BreakdownSkeleton.tsx'
import type { OrderProps } from '../../components/orders/useOrder.ts'
import { Button } from '../../components/ui/Button.tsx'
import { getItemTitles } from '../../domain/orders/orderState.ts'
import { t } from '../../i18n/t.ts'
import { push } from '../../navigation/service.ts'
import { Section } from './Section.tsx'
import { useLiveBill } from './useLiveBill.ts'

export const BookingPrice = ({ order, role }: OrderProps) => {
  const { listingId, listingTitle, liveId, attributes } = order
  // The breakdown is fed with this bill and not with the order, so the order's own figures must
  // not be put in its place; only the titles are taken from the order directly.
  const { isWaiting, bill } = useLiveBill(order)
  return (
    <Section>
      {isWaiting ? (
        <BreakdownSkeleton />
      ) : (
        <BookingBreakdown
          alwaysOpen
          primary
          transaction={bill}
          currentUserIsProvider={role === 'provider'}
          listingTitle={getItemTitles(listingTitle, attributes.protectedData?.otherListing)}
        />
      )}
      {!liveId && listingId && (
        <Button
          secondary
          title={t('screen:booking:ShowListing')}
          onPress={() => push('Listing', { screen: 'Listing', params: { listingId } })}
        />
      )}
    </Section>
  )
}
