import { StyleSheet, View } from 'react-native'
import { getPhotoUrlFromReviewContent, getVideoUrlFromReviewContent } from '../../domain/orders/reviewText.ts'
import { settings } from '../../settings.ts'
import { BASE, materialTheme } from '../ui/theme.ts'
import { ReviewFilm } from './ReviewFilm.tsx'
import { ReviewPhoto } from './ReviewPhoto.tsx'
import { ReviewShareButton, ReviewShareIcons } from './ReviewShare.tsx'

interface Props {
  /** The review as it is stored. */
  content?: string
  /** Larger, with a button in place of the small signs to share by. */
  canShare?: boolean
  /** Nobody sees it yet: it only takes its room. */
  isFar?: boolean
}

/** The film and the photo of a review, as far as it has them. */
export const ReviewMediaView = ({ content, canShare = false, isFar = false }: Props) => {
  const film = getVideoUrlFromReviewContent(content, settings)
  const photo = getPhotoUrlFromReviewContent(content, settings)
  if (!film && !photo) return null

  const Share = canShare ? ReviewShareButton : ReviewShareIcons
  const preview = canShare ? styles.large : styles.small
  return (
    <View style={[styles.row, { gap: canShare ? 30 : 20 }]}>
      {film && (
        <View style={styles.medium}>
          {isFar ? <View style={preview} /> : <ReviewFilm address={film} size={canShare ? 65 : 50} style={preview} />}
          <Share address={film} />
        </View>
      )}
      {photo && (
        <View style={styles.medium}>
          {isFar ? <View style={preview} /> : <ReviewPhoto address={photo} style={preview} />}
          <Share address={photo} />
        </View>
      )}
    </View>
  )
}

const frame = { overflow: 'hidden', backgroundColor: materialTheme.COLORS.BLOCK } as const

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  medium: { alignItems: 'center', gap: BASE / 2 },
  large: { ...frame, width: 100, height: 180, borderRadius: 10 },
  small: { ...frame, width: 65, height: 115, borderRadius: 8 },
})
