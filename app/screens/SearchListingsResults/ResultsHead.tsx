import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/AppText.tsx'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { WarningIcon } from '../../components/WarningIcon.tsx'
import { getSearchLabel } from '../../domain/searchQuery.ts'
import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { PageSellersStrip } from './PageSellersStrip.tsx'
import type { Results } from './resultsOf.ts'

interface Props {
  search: SearchFilters
  results: Results
  tryAgain: () => void
}

/** What is said of the plants below. After a failure these may be those of the search before. */
export const ResultsHead = ({ search, results, tryAgain }: Props) => {
  const { isLoading, ids, hasFailed, totalItems } = results
  const hasRows = ids.length > 0
  const label = getSearchLabel(results.found ?? search)
  return (
    <>
      {hasFailed && hasRows && (
        <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} style={styles.error}>
          <Button title={t('screen:form:TryAgain')} width={160} height={44} onPress={tryAgain} />
        </ErrorBanner>
      )}
      {(isLoading || hasRows) && <PageSellersStrip ids={results.sellerIds} />}
      <View style={styles.words}>
        {label !== '' && (
          <AppText bold h3 role="heading" numberOfLines={2} color={materialTheme.COLORS.PRIMARY}>
            {label.charAt(0).toUpperCase() + label.slice(1)}
          </AppText>
        )}
        {(isLoading || hasRows) && (
          <AppText muted={isLoading} size={label ? 20 : 26} aria-live="polite">
            {isLoading ? t('screen:listing:Loading') : t('screen:listing:NumberOfListings', { count: totalItems })}
          </AppText>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  error: { marginHorizontal: BASE, gap: BASE },
  words: { padding: BASE },
})
