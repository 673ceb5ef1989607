import { useEffect } from 'react'
import { View } from 'react-native'
import { isOnSale } from '../../domain/listings/listingCard.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { push } from '../../navigation/service.ts'
import { prepareLikely } from '../ui/page/onDemand.tsx'
import type { CardLayout } from './cardSizes.ts'
import { type CardSale, ListingCard } from './ListingCard.tsx'
import { useListingCard } from './useListingCard.ts'
import { WishlistHeartButton } from './WishlistHeartButton.tsx'

export interface ListingTileProps {
  id: string
  layout: CardLayout
  /** What the page of the plant is opened with, beside its id. */
  params?: ListingPage
  /** Whether there is one over its corner. */
  heart?: 'always' | 'onSale' | 'never'
  Sale?: CardSale
  /** Just before the page opens. */
  onPress?: () => void
}

/** A listing's card that opens its page, with the heart over its corner. */
export const ListingTile = ({ id, layout, params, heart = 'always', Sale, onPress }: ListingTileProps) => {
  const listing = useListingCard(id)
  useEffect(prepareLikely, [])
  const open = () => {
    onPress?.()
    push('Listing', { screen: 'Listing', params: { ...params, listingId: id, alreadyFetched: true } })
  }
  return (
    <View>
      <ListingCard id={id} layout={layout} Sale={Sale} onPress={open} />
      {(heart === 'always' || (heart === 'onSale' && listing && isOnSale(listing))) && (
        <WishlistHeartButton isLargeTouchable listingId={id} />
      )}
    </View>
  )
}
