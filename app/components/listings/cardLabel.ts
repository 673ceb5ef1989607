import { type ListingCardData, shipsFree } from '../../domain/listings/listingCard.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'

/** A card is one stop for a screen reader, which names all that counts; its countdown would not keep still. */
export function cardLabel(listing: ListingCardData, price?: Money) {
  const { title, listingType, isClosed, isSoldOut, city, state, authorUserName } = listing
  const isAuction = listingType === 'auction'
  return [
    title,
    formatMoney(price, true),
    isAuction && t('screen:listing:Auction'),
    isClosed ? t('screen:listing:Closed') : !isAuction && isSoldOut && t('screen:listing:SoldOut'),
    shipsFree(listing) && t('screen:home:FreeShipping'),
    city && state && `${city}, ${state}`,
    authorUserName && t('screen:listing:ByUsername', { username: authorUserName }),
  ]
    .filter(Boolean)
    .join(', ')
}
