import { StyleSheet, View } from 'react-native'
import { AppText } from '../AppText.tsx'
import { Button } from '../Button.tsx'
import { EmptyState } from '../EmptyState.tsx'
import { ListingCardSkeleton } from './ListingCardSkeleton.tsx'
import { BASE } from '../theme.ts'
import { t } from '../../i18n/t.ts'

const skeletons = (count: number) =>
  Array.from({ length: count }, (_, place) => <ListingCardSkeleton key={place} layout="column" />)

/** In place of the first plants: while they load, and where there are none. */
export const NoListingsYet = ({ isLoading }: { isLoading: boolean }) =>
  isLoading ? (
    <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.grid}>
      {skeletons(4)}
    </View>
  ) : (
    <EmptyState title={t('screen:form:NothingFound')} />
  )

/** Below the plants: the next are on their way, or did not come. */
export const PageFooter = ({ isLoading, tryAgain }: { isLoading: boolean; tryAgain?: () => void }) => (
  <View style={styles.footer}>
    {isLoading && (
      <View role="progressbar" aria-label={t('screen:listing:Loading')} style={styles.grid}>
        {skeletons(2)}
      </View>
    )}
    {tryAgain && (
      <>
        <AppText muted center style={styles.failed}>
          {t('screen:form:Error')}
        </AppText>
        <Button secondary title={t('screen:form:TryAgain')} width={160} height={44} onPress={tryAgain} />
      </>
    )}
  </View>
)

const styles = StyleSheet.create({
  grid: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  footer: { minHeight: 76, paddingBottom: BASE, gap: BASE / 2, alignItems: 'center', justifyContent: 'center' },
  failed: { paddingTop: BASE, paddingHorizontal: BASE },
})
