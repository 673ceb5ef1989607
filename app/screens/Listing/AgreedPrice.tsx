import { PriceText } from '../../components/ui/text/PriceText.tsx'
import { plantsPriceIn } from '../../domain/records/lineItems.ts'
import { useSelector } from '../../store/hooks.ts'

export const AgreedPrice = ({ bookingId = '' }: { bookingId?: string }) => {
  const price = plantsPriceIn(useSelector(({ entities }) => entities.bookings[bookingId]))
  return price && <PriceText price={price} bold />
}
