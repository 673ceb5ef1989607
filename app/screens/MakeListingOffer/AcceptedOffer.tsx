/*
 * Shows the price on which both sides have agreed, with a single button that leads on to the
 * order. There is no input here, so no further price can be named from this view.
 */
import { Banner } from '../../components/ui/Banner.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { getStandingOffer } from '../../domain/buying/offers.ts'
import { formatMoney } from '../../domain/money.ts'
import type { Booking } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { OfferTitle } from './OfferTitle.tsx'

/** Stands in place of the form: another price would begin a second sale. */
export const AcceptedOffer = ({ order }: { order: Booking }) => {
  // The order may hold no standing offer, and the price is then undefined for both title and
  // banner. MakeListingOfferScreen renders this only for an accepted one.
  const price = getStandingOffer(order)?.price
  const seeOrder = () => navigate('Booking', { screen: 'Booking', params: { bookingId: order._id } })
  // An order need not carry a listing id, while OfferTitle requires a string; hence the fallback.
  return (
    <ScreenFrame back isModal footer={<Button title={t('screen:checkout:SeeOrder')} onPress={seeOrder} />}>
      <OfferTitle listingId={order.listingId ?? ''} price={price} />
      <Banner tone="success" text={t('screen:listing:AcceptedAt', { amount: formatMoney(price) })} />
    </ScreenFrame>
  )
}
