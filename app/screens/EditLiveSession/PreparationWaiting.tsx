import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

/** The page in which a show is prepared, in its shape, until the show is known. */
export const PreparationWaiting = () => (
  <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.show}>
    <View style={styles.row}>
      <Skeleton width="auto" height={96} radius={9} style={styles.plan} />
      <Skeleton width={84} height={96} radius={9} />
    </View>
    <Skeleton width="60%" />
    {[1, 2, 3, 4].map(button => (
      <Skeleton key={button} height={44} radius={22} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  show: { gap: BASE / 2, paddingTop: BASE / 2 },
  row: { flexDirection: 'row', gap: BASE / 2 },
  plan: { flex: 1 },
})
