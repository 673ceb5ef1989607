import { FlashList } from '@shopify/flash-list'
import { PixelRatio, StyleSheet, View } from 'react-native'
import { shallowEqual } from 'react-redux'
import { Picture } from '../../../components/ui/Picture.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { photoFor } from '../../../domain/photoSize.ts'
import { useSelector } from '../../../store/hooks.ts'
import type { RootState } from '../../../store/root.ts'
import { Shown } from '../Shown.tsx'

const box = { width: PixelRatio.getPixelSizeForLayoutSize(194), height: PixelRatio.getPixelSizeForLayoutSize(400) }

const selectPictures = ({ MyFeedScreen, entities }: RootState) =>
  MyFeedScreen.listingsToView.map(id => {
    const photo = entities.listings[id]?.images?.[0]
    return photo && photoFor(photo, box)
  })

/** The figure for scrolling the feed is taken here: open that first. */
export const Scrolling = () => (
  <>
    <Shown as="the pictures of the feed in a bare FlashList">{null}</Shown>
    <View style={styles.window}>
      <FlashList
        data={useSelector(selectPictures, shallowEqual)}
        numColumns={2}
        renderItem={({ item }) => <Picture source={item} contentFit="cover" style={styles.picture} />}
      />
    </View>
  </>
)

const styles = StyleSheet.create({
  window: { height: 680, marginHorizontal: -BASE },
  picture: { height: 400, margin: 1 },
})
