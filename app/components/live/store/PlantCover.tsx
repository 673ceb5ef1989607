import { StyleSheet, View } from 'react-native'
import { useSelector } from '../../../store/hooks.ts'
import { selectImages } from '../../../store/listings/listingSelectors.ts'
import { Picture } from '../../ui/Picture.tsx'
import { LeafInCircle } from '../../ui/pictures/LeafInCircle.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { useOpenShow } from '../channel/useRoom.ts'

interface Props {
  listingId: string
  size: number
  /** Of a plant that is not published yet. */
  photo?: string
}

/** The photo of a plant in a show; a leaf stands there until it comes. */
export const PlantCover = ({ listingId, size, photo }: Props) => {
  const { liveId } = useOpenShow()
  const sent = useSelector(({ liveScreen }) => liveScreen.listings[liveId]?.sentPhotos[listingId])
  const url = useSelector(state => selectImages(listingId)(state)[0]?.url) ?? sent?.photosToAdd[0]?.uri ?? photo
  return (
    <View style={[styles.cover, { width: size, height: size }]}>
      {url ? (
        <Picture source={url} contentFit="cover" recyclingKey={listingId} style={styles.photo} />
      ) : (
        <LeafInCircle size={size / 2} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 9,
    backgroundColor: materialTheme.COLORS.PHOTO_GROUND,
  },
  photo: { width: '100%', height: '100%' },
})
