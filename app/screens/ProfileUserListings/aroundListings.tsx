import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '../../components/Button.tsx'
import { EmptyState } from '../../components/EmptyState.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'

/** In place of the first plants: while they load, and where there are none. */
export const NoListingsYet = ({ isLoading }: { isLoading: boolean }) =>
  isLoading ? (
    <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.grid}>
      {[1, 2, 3, 4].map(place => (
        <View key={place} style={styles.card}>
          <Skeleton height={250} radius={0} />
          <Skeleton width={70} height={18} style={styles.text} />
          <Skeleton width="80%" height={14} style={styles.text} />
        </View>
      ))}
    </View>
  ) : (
    <EmptyState title={t('screen:form:NothingFound')} />
  )

/** Below the plants: the next are on their way, or did not come. */
export const PageFooter = ({ isLoading, tryAgain }: { isLoading: boolean; tryAgain?: () => void }) => (
  <View style={styles.footer}>
    {isLoading && <ActivityIndicator color={materialTheme.COLORS.INFO} />}
    {tryAgain && <Button secondary title={t('screen:form:TryAgain')} width={160} height={44} onPress={tryAgain} />}
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  card: { width: '49.5%', height: 386, gap: BASE / 4 },
  text: { marginLeft: BASE / 2 },
  footer: { minHeight: 76, paddingBottom: BASE, alignItems: 'center', justifyContent: 'center' },
})
