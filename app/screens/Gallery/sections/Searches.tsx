import { SearchBar } from '../../../components/discovery/SearchBar.tsx'
import { TrendingSearches } from '../../../components/discovery/TrendingSearches.tsx'
import { Shown } from '../Shown.tsx'

export const Searches = () => (
  <>
    <Shown as="leads to the search">
      <SearchBar height={48} />
    </Shown>
    <Shown as="ready ones">
      <TrendingSearches />
    </Shown>
    <Shown as="ready ones, in the feed">
      <TrendingSearches isInMyFeed />
    </Shown>
  </>
)
