import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListingGrid } from '../../components/listings/ListingGrid.tsx'
import { ListingSkeletonRow } from '../../components/listings/ListingSkeletonRow.tsx'
import { Announcement } from '../../components/ui/Announcement.tsx'
import { useHasArrived } from '../../components/ui/hooks/useHasArrived.ts'
import { ListStates } from '../../components/ui/lists/ListStates.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { t } from '../../i18n/t.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { noResults } from '../../store/discovery/search.ts'
import { listStateOf } from '../../store/listState.ts'
import { ResultsHead } from './ResultsHead.tsx'
import { SearchFiltersModal } from './SearchFiltersModal.tsx'
import { SearchResultsHeader } from './SearchResultsHeader.tsx'
import { useGenusVisits } from './useGenusVisits.ts'
import { useSearch } from './useSearch.ts'
import { useSearchLog } from './useSearchLog.ts'

interface Props {
  route: { params?: RootStackParams['SearchListingsResults'] }
}

/** The plants that one search finds. */
export const SearchListingsResultsScreenContainer = ({ route }: Props) => {
  const { search, results, choices, isFiltered, initial, clearChoices, choose, searchAgain, loadMore } = useSearch(
    route.params?.searchFilters,
  )
  const hasArrived = useHasArrived()
  const shown = hasArrived ? results : noResults
  const ids = shown.listingsToView
  const state = listStateOf(shown, ids.length)
  const filters = useRef<BottomSheetHandle>(null)
  const rememberGenus = useGenusVisits()
  useSearchLog(search, state, ids)

  const openFilters = () => filters.current?.open()

  return (
    <View style={styles.screen}>
      <SearchResultsHeader search={search} isFiltered={isFiltered} openFilters={openFilters} />
      <Announcement
        text={state.shows === 'rows' ? t('screen:listing:ResultsFound', { count: results.totalItems }) : undefined}
      />
      <ListStates
        state={state}
        header={<ResultsHead search={search} results={shown} state={state} />}
        SkeletonRow={ListingSkeletonRow}
        empty={<NoResults openFilters={isFiltered ? openFilters : undefined} />}
        reload={searchAgain}
        loadMore={loadMore}
      >
        {around => (
          <ListingGrid
            // What another search finds begins at the top.
            key={state.shows}
            ids={ids}
            layout="result"
            heart="onSale"
            onPressListing={rememberGenus}
            onEndReachedThreshold={2}
            {...around}
          />
        )}
      </ListStates>
      <SearchFiltersModal
        ref={filters}
        initialValues={initial}
        choices={choices}
        handleSearchWithSecondaryFilters={(options, sort) => choose({ ...options, sort })}
        onClear={clearChoices}
        country={countryOf(search)}
      />
    </View>
  )
}

/** What was chosen beside the search may be why. */
const NoResults = ({ openFilters }: { openFilters?: () => void }) => (
  <EmptyState
    title={t('screen:listing:NoResults')}
    button={openFilters && { title: t('screen:listing:SearchListingResultsFilters'), onPress: openFilters }}
  />
)

const countryOf = ({ displayValues }: { displayValues?: unknown }) =>
  (displayValues as { countryLocation?: string } | undefined)?.countryLocation

const styles = StyleSheet.create({ screen: { flex: 1 } })
