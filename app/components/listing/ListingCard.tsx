import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { selectListingCard } from '../../store/listingSelectors.ts'
import { AppText } from '../AppText.tsx'
import { PriceText } from '../PriceText.tsx'
import { useBuyerPrice } from '../useBuyerPrice.ts'
import { type CardLayout, photoHeight, useCardWidth } from './cardSizes.ts'

export type { CardLayout }

interface Props {
  id: string
  layout: CardLayout
}

/** What a list shows of a plant. It reads its own record: a change of one listing draws one card. */
export const ListingCard = ({ id, layout }: Props) => {
  const width = useCardWidth(layout)
  const listing = useSelector(selectListingCard(id))
  const price = useBuyerPrice(id)
  return (
    <View style={{ width }}>
      <Image source={listing?.image} contentFit="cover" recyclingKey={id} style={styles.photo} />
      <View style={styles.text}>
        <PriceText isSmall noFractions price={price} />
        <AppText bold size={12} numberOfLines={2}>
          {listing?.title}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  photo: { width: '100%', height: photoHeight, backgroundColor: '#f1eff0' },
  text: { minHeight: 95, paddingVertical: 4 },
})
