import { StyleSheet, View } from 'react-native'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/** The card and the first rows, before it is known whose they are. */
export const MenuSkeleton = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')}>
    <View style={[layoutStyles.shadow, styles.card]}>
      <View style={styles.words}>
        <Skeleton width="60%" height={24} />
        {[45, 80, 50, 65, 40, 35].map(width => (
          <Skeleton key={width} width={`${width}%`} height={12} />
        ))}
      </View>
      <View style={styles.side}>
        <Skeleton round height={72} />
        <Skeleton width={72} height={22} radius={11} />
      </View>
    </View>
    {[55, 35, 60, 40, 50, 30, 45].map(width => (
      <View key={width} style={styles.row}>
        <Skeleton width={`${width}%`} height={18} />
        <Skeleton round height={20} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: BASE,
    marginBottom: 2 * BASE,
    padding: BASE,
    gap: BASE,
    borderRadius: BASE,
  },
  words: { flex: 1, gap: BASE / 2 },
  side: { alignItems: 'center', gap: BASE / 2 },
  row: {
    height: 44,
    paddingHorizontal: BASE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
})
