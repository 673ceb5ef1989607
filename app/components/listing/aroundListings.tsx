import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '../Button.tsx'
import { EmptyState } from '../EmptyState.tsx'
import { ListingCardSkeleton } from './ListingCardSkeleton.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { t } from '../../i18n/t.ts'

/** In place of the first plants: while they load, and where there are none. */
export const NoListingsYet = ({ isLoading }: { isLoading: boolean }) =>
  isLoading ? (
    <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.grid}>
      {[1, 2, 3, 4].map(place => (
        <ListingCardSkeleton key={place} layout="column" />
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
  footer: { minHeight: 76, paddingBottom: BASE, alignItems: 'center', justifyContent: 'center' },
})
