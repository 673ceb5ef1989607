import equal from 'fast-deep-equal'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Announcement } from '../../components/Announcement.tsx'
import type { BottomSheetHandle } from '../../components/BottomSheet.tsx'
import { EmptyState } from '../../components/EmptyState.tsx'
import { PageFooter } from '../../components/listing/aroundListings.tsx'
import { ListingGrid } from '../../components/listing/ListingGrid.tsx'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { useHasArrived } from '../../components/useHasArrived.ts'
import { t } from '../../i18n/t.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { clearUnusedListings } from '../../store/listings.ts'
import { ResultsHead } from './ResultsHead.tsx'
import { Searching } from './Searching.tsx'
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
  const dispatch = useDispatch()
  const { search, results, choices, defaults, initial, setChoices, choose, tryAgain, loadMore } = useSearch(
    route.params?.searchFilters,
  )
  const { isLoading, hasFailed, ids } = results
  const hasArrived = useHasArrived()
  const filters = useRef<BottomSheetHandle>(null)
  const rememberGenus = useGenusVisits()
  useSearchLog(search, results)
  useEffect(() => () => void dispatch(clearUnusedListings()), [dispatch])

  const isFiltered = !equal(choices, defaults)
  const openFilters = () => filters.current?.open()

  return (
    <View style={styles.screen}>
      <SearchResultsHeader search={search} isFiltered={isFiltered} openFilters={openFilters} />
      <Announcement
        text={isLoading || hasFailed ? undefined : t('screen:listing:ResultsFound', { count: results.totalItems })}
      />
      {isLoading || !hasArrived ? (
        <Searching search={search} />
      ) : (
        <ListingGrid
          ids={ids}
          layout="result"
          heart="onSale"
          onPressListing={rememberGenus}
          onEndReachedThreshold={2}
          onEndReached={loadMore}
          ListHeaderComponent={<ResultsHead search={search} results={results} tryAgain={tryAgain} />}
          ListEmptyComponent={
            hasFailed ? (
              <LoadFailed tryAgain={tryAgain} />
            ) : (
              <NoResults openFilters={isFiltered ? openFilters : undefined} />
            )
          }
          ListFooterComponent={
            ids.length > 0 ? (
              <PageFooter
                isLoading={results.isLoadingNextPage}
                tryAgain={results.hasNextPageFailed ? tryAgain : undefined}
              />
            ) : undefined
          }
        />
      )}
      <SearchFiltersModal
        ref={filters}
        initialValues={initial}
        choices={choices}
        handleSearchWithSecondaryFilters={(options, sort) => choose({ ...options, sort })}
        setSecondaryFilters={setChoices}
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
