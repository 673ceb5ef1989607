import { ScrollView, StyleSheet, View } from 'react-native'
import type { Ids } from '../../store/paging.ts'
import { AppText } from '../AppText.tsx'
import { BASE, lineHeightOf, materialTheme } from '../theme.ts'
import { ListingCardSkeleton } from './ListingCardSkeleton.tsx'

interface Props {
  title: string
  /** Missing while they are looked for: the room of the cards is kept. */
  ids?: Ids
  children: (id: string) => React.ReactNode
}

/** Plants to leaf through. */
export const ListingRow = ({ title, ids, children }: Props) => (
  <View style={styles.section}>
    <AppText semiBold size={20} color={materialTheme.COLORS.PRIMARY} role="heading" style={styles.title}>
      {title}
    </AppText>
    {ids ? (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {ids.map(children)}
      </ScrollView>
    ) : (
      <View style={[styles.row, styles.waiting]}>
        <ListingCardSkeleton layout="carousel" />
        <ListingCardSkeleton layout="carousel" />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  section: { paddingVertical: BASE / 2, gap: BASE / 2 },
  title: { minHeight: lineHeightOf(20), paddingHorizontal: BASE },
  row: { flexDirection: 'row', gap: 4, paddingHorizontal: BASE },
  waiting: { overflow: 'hidden' },
})
