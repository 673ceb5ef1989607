import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLessMotion } from '../../device/appearance/useLessMotion'
import { settings } from '../../settings.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectReadableReviews } from '../../store/orders/reviewSelectors.ts'
import type { Ids } from '../../store/paging.ts'
import { useListKey } from '../ui/lists/useListKey.ts'
import { BASE, materialTheme } from '../ui/theme.ts'
import { ReviewCardContainer } from './ReviewCardContainer.tsx'

interface Props {
  reviewsIds: Ids
  /** Position of the review to bring into view. */
  anchorId?: number
  left?: boolean
  /** What stands above the reviews and scrolls with them. */
  header?: React.ReactElement
}

/** The screen has come into view by then. */
const arrivalMs = 500

export const ReviewsList = ({ reviewsIds, anchorId = 0, left = false, header }: Props) => {
  const list = useRef<FlashListRef<string>>(null)
  const isStill = useLessMotion()
  const shownIds = useSelector(selectReadableReviews(reviewsIds, settings))
  const { key, onLoad } = useListKey(shownIds)
  const index = anchorId > 0 ? shownIds.indexOf(reviewsIds[anchorId] ?? '') : -1
  useEffect(() => {
    if (index < 0) return
    const timer = setTimeout(() => {
      void list.current?.scrollToIndex({ index, viewPosition: 0.5, animated: !isStill })
    }, arrivalMs)
    return () => clearTimeout(timer)
  }, [index, isStill])

  return (
    <FlashList
      ref={list}
      key={key}
      onLoad={onLoad}
      data={shownIds}
      keyExtractor={id => id}
      ListHeaderComponent={header}
      ItemSeparatorComponent={Divider}
      renderItem={({ item }) => (
        <View style={styles.row}>
          {/* A row that is used again must not be open because the last one was. */}
          <ReviewCardContainer key={item} id={item} showAllContent left={left} />
        </View>
      )}
    />
  )
}

const Divider = () => <View style={styles.divider} />

const styles = StyleSheet.create({
  row: { padding: BASE },
  divider: { height: 1, marginHorizontal: BASE, backgroundColor: materialTheme.COLORS.BORDER_COLOR },
})
