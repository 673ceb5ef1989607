/*
 * Shows a titled row of cards that scrolls sideways, in one of three states. Ids come first, even
 * when `tryAgain` is given too; without ids it is the offer to try again, and without either two
 * placeholders. An empty list counts as found and leaves an empty row.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Ids } from '../../store/paging.ts'
import { LoadFailed } from '../ui/page/LoadFailed.tsx'
import { BASE } from '../ui/theme.ts'
import { photoHeight, textHeight } from './cardSizes.ts'
import { ListingCardSkeleton } from './ListingCardSkeleton.tsx'
import { ListingRowHeader, type RowHeader } from './ListingRowHeader.tsx'

interface Props extends RowHeader {
  /** Missing while they are looked for: the room of the cards is kept. */
  ids?: Ids
  /** Given when they could not be found. */
  tryAgain?: () => void
  /**
   * Handed straight to `map`, so the element that it returns must bring its own key.
   */
  children: (id: string) => React.ReactNode
}

/** Plants to leaf through. */
export const ListingRow = ({ ids, tryAgain, children, ...header }: Props) => (
  <View style={styles.section}>
    <ListingRowHeader {...header} />
    {ids ? (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {ids.map(children)}
      </ScrollView>
    ) : tryAgain ? (
      <View style={styles.failed}>
        <LoadFailed tryAgain={tryAgain} />
      </View>
    ) : (
      <View style={[styles.row, styles.waiting]}>
        <ListingCardSkeleton layout="carousel" />
        <ListingCardSkeleton layout="carousel" />
      </View>
    )}
  </View>
)

/**
 * A failed row is as high as a photo and the least text below it, so the page hardly moves when
 * cards replace it. While waiting, placeholders that do not fit are cut off.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: BASE / 2, gap: BASE / 2 },
  row: { flexDirection: 'row', gap: 4, paddingHorizontal: BASE },
  waiting: { overflow: 'hidden' },
  failed: { height: photoHeight + textHeight },
})
