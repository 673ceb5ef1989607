import { useEffect } from 'react'
import { View } from 'react-native'
import type { ListingPage } from '../../navigation/routes.ts'
import { push } from '../../navigation/service.ts'
import { prepareLikely } from '../onDemand.tsx'
import type { CardLayout } from './cardSizes.ts'
import { ListingCard } from './ListingCard.tsx'
import { WishlistHeartButton } from './WishlistHeartButton.tsx'

interface Props {
  id: string
  layout: CardLayout
  /** What the page of the plant is opened with, beside its id. */
  params?: ListingPage
  /** Leaves the heart out. */
  plain?: boolean
  /** Just before the page opens. */
  onPress?: () => void
}

/** A listing's card that opens its page, with the heart over its corner. */
export const ListingTile = ({ id, layout, params, plain = false, onPress }: Props) => {
  useEffect(prepareLikely, [])
  const open = () => {
    onPress?.()
    push('Listing', { screen: 'Listing', params: { ...params, listingId: id, alreadyFetched: true } })
  }
  return (
    <View>
      <ListingCard id={id} layout={layout} onPress={open} />
      {!plain && <WishlistHeartButton isLargeTouchable listingId={id} />}
    </View>
  )
}
