import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { ListingRow } from '../../components/listings/ListingRow.tsx'
import { ListingTile } from '../../components/listings/ListingTile.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { now } from '../../device/clock'
import { retryNow } from '../../device/lifecycle/retryLater'
import { queryParamsByResources, type ResourceName } from '../../domain/discovery/listingResources.ts'
import { namedSearch } from '../../domain/discovery/searchQuery.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { fetchResourceListings } from '../../store/discovery/foundListings.ts'
import { useSelector } from '../../store/hooks.ts'

type Shown = Exclude<ResourceName, 'liveListings'>

const texts: Readonly<Record<Shown, { title: string; description: string }>> = {
  trendingListings: {
    title: t('screen:home:TrendingSectionTitle'),
    description: t('screen:home:TrendingSectionDescription'),
  },
  auctionListings: {
    title: t('screen:home:AuctionSectionTitle'),
    description: t('screen:home:AuctionSectionDescription'),
  },
  resourceListings: {
    title: t('screen:home:FeaturedSectionTitle'),
    description: t('screen:home:FeaturedSectionDescription'),
  },
}

const minute = 60_000

/** The beginning of a named list, which opens as a search. */
export const ResourceListingsCarousel = ({ resourceName }: { resourceName: Shown }) => {
  const dispatch = useDispatch()
  const ids = useSelector(({ listingsScreen }) => listingsScreen.listingsByResource[resourceName])
  const error = useSelector(({ listingsScreen }) => listingsScreen.errorByResource[resourceName])
  const read = useCallback(
    () => void dispatch(fetchResourceListings(resourceName, undefined, undefined, undefined, true)),
    [dispatch, resourceName],
  )
  useFresh(read, { every: 5 * minute, holds: 2 * minute, error })

  if (ids?.length === 0) return null
  const seeAll = () =>
    navigate('SearchListingsResults', {
      searchFilters: namedSearch(texts[resourceName].title, {
        sort: 'createdAt',
        ...queryParamsByResources(now())[resourceName],
      }),
    })
  return (
    <ListingRow {...texts[resourceName]} ids={ids} seeAll={seeAll} tryAgain={!ids && error ? retryNow : undefined}>
      {id => <ListingTile key={id} id={id} layout="carousel" heart="onSale" />}
    </ListingRow>
  )
}
