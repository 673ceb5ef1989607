import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { PriceText } from '../../components/PriceText.tsx'
import { ListingSellerInfo } from '../../components/seller/ListingSellerInfo.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { useBuyerPrice } from '../../components/useBuyerPrice.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectImages, selectTitle } from '../../store/listingSelectors.ts'

/** Reminds of the plant that the question is about. */
export const AskedListing = ({ listingId }: { listingId: string }) => {
  const title = useSelector(selectTitle(listingId))
  const [cover] = useSelector(selectImages(listingId))
  const price = useBuyerPrice(listingId)
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <AppText semiBold size={16} numberOfLines={1}>
          {title}
        </AppText>
        <PriceText isSmall price={price} />
        <ListingSellerInfo isSmall listingId={listingId} />
      </View>
      {cover?.url && <Image source={cover.url} contentFit="cover" style={styles.cover} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: BASE, marginTop: BASE / 2 },
  texts: { flex: 1, gap: BASE / 4 },
  cover: { width: 120, height: 80, borderRadius: 5, backgroundColor: materialTheme.COLORS.GREY },
})
