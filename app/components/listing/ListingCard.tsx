import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { ListingCardData } from '../../domain/listingCard.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import { selectListingCard } from '../../store/listingSelectors.ts'
import { AppText } from '../AppText.tsx'
import { PriceText } from '../PriceText.tsx'
import { Tap } from '../Tap.tsx'
import { materialTheme } from '../theme.ts'
import { useBuyerPrice } from '../useBuyerPrice.ts'
import { type CardLayout, photoHeight, textHeight, useCardWidth } from './cardSizes.ts'
import { ListingBadges } from './ListingBadges.tsx'
import { ListingFacts } from './ListingFacts.tsx'
import { ListingTags } from './ListingTags.tsx'

interface Props {
  id: string
  layout: CardLayout
  onPress: () => void
}

/** What a list shows of a plant. It reads its own record: a change of one listing draws one card. */
export const ListingCard = ({ id, layout, onPress }: Props) => {
  const width = useCardWidth(layout)
  const listing = useSelector(selectListingCard(id))
  const price = useBuyerPrice(id)
  if (!listing) return null

  const inset = layout === 'column' && styles.inColumn
  return (
    <View style={{ width }}>
      <Tap aria-label={labelOf(listing, price)} onPress={onPress}>
        <View style={styles.photo}>
          {listing.image !== '' && (
            <Image source={listing.image} contentFit="cover" recyclingKey={id} style={styles.image} />
          )}
          {!listing.inStock && (
            <View style={styles.veil}>
              <AppText bold center size={16} color={materialTheme.COLORS.ERROR} numberOfLines={2}>
                {t('screen:listing:SoldOut')}
              </AppText>
            </View>
          )}
          <ListingBadges listing={listing} />
        </View>
        <View style={[styles.text, inset]}>
          <PriceText bold isSmall noFractions price={price} />
          <ListingFacts listing={listing} />
        </View>
      </Tap>
      {/* Not within the card's button: screen readers find no buttons there. */}
      <View style={styles.tags}>
        <ListingTags listing={listing} />
      </View>
    </View>
  )
}

/** The card is one stop for a screen reader; its countdown would not keep still. */
function labelOf({ title, listingType, isAuctionClosed, isSoldOut }: ListingCardData, price?: Money) {
  const isAuction = listingType === 'auction'
  const end = isAuction ? isAuctionClosed && t('screen:listing:Closed') : isSoldOut && t('screen:listing:SoldOut')
  return [title, formatMoney(price, true), end].filter(Boolean).join(', ')
}

const styles = StyleSheet.create({
  photo: { height: photoHeight, backgroundColor: '#f1eff0' },
  image: { width: '100%', height: '100%' },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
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
  // These cards reach to the edge of the window.
  inColumn: { paddingLeft: 8 },
})
