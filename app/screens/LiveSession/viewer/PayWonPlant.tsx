import { useOpenCheckout } from '../../../components/buying/useOpenCheckout.ts'
import { Button } from '../../../components/ui/Button.tsx'
import { t } from '../../../i18n/t.ts'
import { selectAgreedOrder } from '../../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../../store/hooks.ts'

/** Leads to the order that a won auction has left, for as long as that is to be paid. */
export const PayWonPlant = ({ listingId }: { listingId: string }) => {
  const order = useSelector(selectAgreedOrder(listingId))
  const openCheckout = useOpenCheckout()
  if (!order) return null
  return (
    <Button
      height={44}
      title={t('screen:listing:buyNow')}
      onPress={() => openCheckout({ listingId, bookingId: order._id })}
    />
  )
}
