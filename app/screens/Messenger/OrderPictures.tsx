/*
 * Shows one small picture for an order and, beside it, a count of the further listings. The
 * thumbnail goes before the cover, and without either of them nothing is drawn, not even the
 * count.
 */
import { StyleSheet, View } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { Booking } from '../../domain/records/records.ts'

/** The first plant of an order, and how many more there are. */
export const OrderPictures = ({ order }: { order: Booking }) => {
  const { listingThumbnailUrl, listingCoverUrl, attributes } = order
  const photo = listingThumbnailUrl ?? listingCoverUrl
  // Two entries in the list give "+2"; an empty or missing list gives 0 and no second tile.
  const others = attributes.protectedData?.otherListing?.length ?? 0
  if (!photo) return null
  return (
    <View style={styles.row}>
      <Picture source={photo} contentFit="cover" style={styles.picture} />
      {others > 0 && (
        <View style={[styles.picture, styles.others]}>
          <AppText bold size={12}>{`+${others}`}</AppText>
        </View>
      )}
    </View>
  )
}

/**
 * Width and height share this number, so both tiles are squares of the same size. The count takes
 * over the picture's style, and only its later background replaces the one for photos.
 */
const side = 35
const { COLORS } = materialTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  picture: {
    width: side,
    height: side,
    borderWidth: 1,
    borderColor: COLORS.BORDER_COLOR,
    borderRadius: 6,
    backgroundColor: COLORS.PHOTO_GROUND,
  },
  others: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.WHITE },
})
