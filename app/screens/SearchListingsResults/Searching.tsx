import { StyleSheet, View } from 'react-native'
import { NoListingsYet } from '../../components/listing/aroundListings.tsx'
import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { PageSellersStrip } from './PageSellersStrip.tsx'
import { ResultsTitle } from './ResultsTitle.tsx'

/** In place of the results until they are there, so that nothing moves then. */
export const Searching = ({ search }: { search: SearchFilters }) => (
  <View style={styles.page}>
    <PageSellersStrip />
    <ResultsTitle muted search={search} text={t('screen:listing:Loading')} />
    <NoListingsYet isLoading />
  </View>
)

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } })
