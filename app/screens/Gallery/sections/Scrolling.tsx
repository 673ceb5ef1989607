import { FlashList } from '@shopify/flash-list'
import { PixelRatio, StyleSheet, View } from 'react-native'
import { shallowEqual } from 'react-redux'
import { Picture } from '../../../components/ui/Picture.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { photoFor } from '../../../domain/photoSize.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectInbox } from '../../../store/messages/inbox.ts'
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

const selectOrders = (state: RootState) =>
  selectInbox('customer')(state).messagesToView.map(id => state.entities.bookings[id])

/** The same for the inbox of a buyer. */
export const ScrollingInbox = () => (
  <>
    <Shown as="the plants of the inbox in a bare FlashList">{null}</Shown>
    <View style={styles.window}>
      <FlashList
        data={useSelector(selectOrders, shallowEqual)}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Picture source={item?.listingThumbnailUrl} contentFit="cover" style={styles.plant} />
            <AppText numberOfLines={1}>{item?.listingTitle}</AppText>
          </View>
        )}
      />
    </View>
  </>
)

const styles = StyleSheet.create({
  window: { height: 680, marginHorizontal: -BASE },
  picture: { height: 400, margin: 1 },
  row: { height: 88, flexDirection: 'row' },
  plant: { width: 56, height: 56 },
})
