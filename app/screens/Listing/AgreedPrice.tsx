import { PriceText } from '../../components/PriceText.tsx'
import { LINE_ITEM_UNITS } from '../../domain/lineItems.ts'
import { useSelector } from '../../store/hooks.ts'

/** What the plants of an order cost, whatever the listing says by now. */
export const AgreedPrice = ({ bookingId = '' }: { bookingId?: string }) => {
  const lines = useSelector(({ entities }) => entities.bookings[bookingId]?.attributes.lineItems)
  const price = lines?.find(({ code, reversal }) => code === LINE_ITEM_UNITS && !reversal)?.lineTotal
  return price && <PriceText price={price} bold />
}
