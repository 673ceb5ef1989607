import { StyleSheet } from 'react-native'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { BASE } from '../../components/theme.ts'
import { WarningIcon } from '../../components/WarningIcon.tsx'
import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { PageSellersStrip } from './PageSellersStrip.tsx'
import type { Results } from './resultsOf.ts'
import { ResultsTitle } from './ResultsTitle.tsx'

interface Props {
  search: SearchFilters
  results: Results
  tryAgain: () => void
}

/** What is said of the plants below. After a failure these are those of the search before, under its own title. */
export const ResultsHead = ({ search, results, tryAgain }: Props) => {
  const { found, ids, sellerIds, hasFailed, totalItems } = results
  if (!found || ids.length === 0) return <ResultsTitle search={search} />
  return (
    <>
      {hasFailed && (
        <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} style={styles.error}>
          <Button title={t('screen:form:TryAgain')} width={160} height={44} onPress={tryAgain} />
        </ErrorBanner>
      )}
      <PageSellersStrip ids={sellerIds} />
      <ResultsTitle search={found} text={t('screen:listing:NumberOfListings', { count: totalItems })} />
    </>
  )
}

const styles = StyleSheet.create({ error: { marginHorizontal: BASE, gap: BASE } })
