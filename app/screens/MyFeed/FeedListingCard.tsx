import { useEffect } from 'react'
import { PixelRatio, StyleSheet, View } from 'react-native'
import { cardLabel } from '../../components/listings/cardLabel.ts'
import { SoldOutVeil } from '../../components/listings/SoldOutVeil.tsx'
import { useBuyerPrice } from '../../components/listings/useBuyerPrice.ts'
import { useListingCard } from '../../components/listings/useListingCard.ts'
import { WishlistHeartButton } from '../../components/listings/WishlistHeartButton.tsx'
import { prepareLikely } from '../../components/ui/page/onDemand.tsx'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { isOnSale } from '../../domain/listings/listingCard.ts'
import { photoFor } from '../../domain/photoSize.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectImages } from '../../store/listings/listingSelectors.ts'
import { cellGap, cellHeight, useCellWidth } from './cellSizes.ts'
import { FeedListingBadge } from './FeedListingBadge.tsx'
import { FeedListingPrice } from './FeedListingPrice.tsx'
import { FeedListingTitle } from './FeedListingTitle.tsx'

interface Props {
  id: string
  onPress: (id: string) => void
}

/** A plant in the feed, with its heart; it leaves opening the page to the feed. */
export const FeedListingCard = ({ id, onPress }: Props) => {
  const width = useCellWidth()
  const listing = useListingCard(id)
  const [photo] = useSelector(selectImages(id))
  const price = useBuyerPrice(id)
  useEffect(prepareLikely, [])
  if (!listing) return null

  const box = {
    width: PixelRatio.getPixelSizeForLayoutSize(width),
    height: PixelRatio.getPixelSizeForLayoutSize(cellHeight),
  }
  return (
    <View style={[styles.cell, { width }]}>
      <Tap aria-label={cardLabel(listing, price)} style={styles.tile} onPress={() => onPress(id)}>
        {photo && <Picture source={photoFor(photo, box)} contentFit="cover" recyclingKey={id} style={styles.photo} />}
        {!listing.inStock && <SoldOutVeil />}
        <FeedListingBadge listing={listing} />
        <View style={styles.words}>
          <FeedListingPrice listing={listing} price={price} />
          <FeedListingTitle listing={listing} />
        </View>
      </Tap>
      {isOnSale(listing) && <WishlistHeartButton isLargeTouchable listingId={id} />}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { height: cellHeight, marginBottom: cellGap },
  tile: { flex: 1, backgroundColor: materialTheme.COLORS.GREY },
  photo: { position: 'absolute', inset: 0 },
  words: { position: 'absolute', left: 0, right: 0, bottom: 0, gap: 5 },
})
