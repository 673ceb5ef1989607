import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE, lineHeightOf, textSizes } from '../../components/ui/theme.ts'
import { buttonSize } from './useHeaderSize.ts'

/** The page below the photos, while it is being read. */
export const ListingSkeleton = () => (
  <View aria-hidden style={styles.page}>
    <View style={styles.actions}>
      <Skeleton width={124} height={36} radius={18} />
      <Skeleton round height={buttonSize} />
      <Skeleton round height={buttonSize} />
    </View>
    <View style={styles.headline}>
      <View style={styles.title}>
        <Skeleton width="85%" height={textSizes.h3} />
        <Skeleton width="50%" height={textSizes.h3} />
      </View>
      <Skeleton width="90%" height={2 * BASE} radius={BASE} />
    </View>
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
  actions: { gap: BASE / 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  headline: { gap: BASE / 2 },
  title: { height: 2 * lineHeightOf(textSizes.h3), justifyContent: 'space-around' },
  fact: { paddingVertical: BASE / 4, flexDirection: 'row', justifyContent: 'space-between' },
})
