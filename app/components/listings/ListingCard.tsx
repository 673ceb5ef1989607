import { StyleSheet, View } from 'react-native'
import { isOnSale } from '../../domain/listings/listingCard.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingPrice } from '../../store/listings/listingSelectors.ts'
import { Picture } from '../ui/Picture.tsx'
import { Tap } from '../ui/Tap.tsx'
import { PriceText } from '../ui/text/PriceText.tsx'
import { materialTheme } from '../ui/theme.ts'
import { cardLabel } from './cardLabel.ts'
import { type CardLayout, isInColumn, photoHeight, textHeight, useCardWidth } from './cardSizes.ts'
import { ListingBadges } from './ListingBadges.tsx'
import { ListingFacts } from './ListingFacts.tsx'
import { ListingTags } from './ListingTags.tsx'
import { SoldOutVeil } from './SoldOutVeil.tsx'
import { useBuyerPrice } from './useBuyerPrice.ts'
import { useListingCard } from './useListingCard.ts'

/** Sells a plant from its card; its title is for screen readers. */
export type CardSale = React.ComponentType<{ listingId: string; title?: string }>

interface Props {
  id: string
  layout: CardLayout
  /** In the shop of a live show it takes the place of the tags, and nobody pays a fee there. */
  Sale?: CardSale
  onPress: () => void
}

/** What a list shows of a plant. It reads its own record: a change of one listing draws one card. */
export const ListingCard = ({ id, layout, Sale, onPress }: Props) => {
  const width = useCardWidth(layout)
  const listing = useListingCard(id)
  const buyerPrice = useBuyerPrice(id)
  const barePrice = useSelector(selectListingPrice(id))
  if (!listing) return null

  const isResult = layout === 'result'
  const price = Sale ? barePrice : buyerPrice
  const isForSale = listing.listingType !== 'auction' && isOnSale(listing)
  return (
    <View style={{ width }}>
      <Tap aria-label={cardLabel(listing, price)} onPress={onPress}>
        <View style={styles.photo}>
          {listing.image !== '' && (
            <Picture source={listing.image} contentFit="cover" recyclingKey={id} style={styles.image} />
          )}
          {!listing.inStock && <SoldOutVeil />}
          <ListingBadges listing={listing} isResult={isResult} />
        </View>
        <View style={[styles.text, isInColumn(layout) && styles.inColumn]}>
          <PriceText bold isSmall noFractions price={price} />
          <ListingFacts listing={listing} isResult={isResult} />
        </View>
      </Tap>
      {/* Not within the card's button: screen readers find no buttons there. */}
      <View style={styles.tags}>
        {!Sale && <ListingTags listing={listing} isResult={isResult} />}
        {Sale && isForSale && <Sale listingId={id} title={listing.title} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  photo: { height: photoHeight, backgroundColor: materialTheme.COLORS.PHOTO_GROUND },
  image: { width: '100%', height: '100%' },
  tags: {
    position: 'absolute',
    left: 8,
    right: 4,
    height: photoHeight,
    paddingBottom: 4,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  text: { minHeight: textHeight, paddingTop: 4, paddingLeft: 2, paddingRight: 10 },
  inColumn: { paddingLeft: 8 },
})
