import type { ListingCardData } from '../../domain/listings/listingCard.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'

/** A card is one stop for a screen reader; its countdown would not keep still. */
export function cardLabel({ title, listingType, isClosed, isSoldOut }: ListingCardData, price?: Money) {
  const end = isClosed
    ? t('screen:listing:Closed')
    : listingType !== 'auction' && isSoldOut && t('screen:listing:SoldOut')
  return [title, formatMoney(price, true), end].filter(Boolean).join(', ')
}
