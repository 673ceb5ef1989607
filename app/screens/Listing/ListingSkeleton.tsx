import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE, lineHeightOf, textSizes } from '../../components/theme.ts'
import { buttonSize } from './useHeaderSize.ts'

/** The page below the photos, while it is being read. */
export const ListingSkeleton = () => (
  <View aria-hidden style={styles.page}>
    <View style={styles.actions}>
      <Skeleton round height={buttonSize} />
      <Skeleton round height={buttonSize} />
    </View>
    <Skeleton width="85%" height={lineHeightOf(textSizes.h3) - BASE / 2} />
    <Skeleton width="60%" height={32} radius={BASE} />
    {Array.from({ length: 5 }, (_, line) => (
      <View key={line} style={styles.fact}>
        <Skeleton width="30%" />
        <Skeleton width="40%" />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  page: { paddingHorizontal: BASE, gap: BASE },
  actions: { gap: BASE / 2, flexDirection: 'row', justifyContent: 'flex-end' },
  fact: { flexDirection: 'row', justifyContent: 'space-between' },
})
