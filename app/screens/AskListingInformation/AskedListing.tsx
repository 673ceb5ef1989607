import { StyleSheet, View } from 'react-native'
import { useBuyerPrice } from '../../components/listings/useBuyerPrice.ts'
import { Picture } from '../../components/ui/Picture.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { PriceText } from '../../components/ui/text/PriceText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { ListingSellerInfo } from '../../components/users/ListingSellerInfo.tsx'
import { useSelector } from '../../store/hooks.ts'
import { selectImages, selectTitle } from '../../store/listings/listingSelectors.ts'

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
      {cover?.url && <Picture source={cover.url} contentFit="cover" style={styles.cover} />}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE, marginTop: BASE / 2 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 140, gap: BASE / 4 },
  cover: { width: 120, height: 80, borderRadius: 5, backgroundColor: materialTheme.COLORS.GREY },
})
