import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { ListingRow } from '../../components/listings/ListingRow.tsx'
import { ListingTile } from '../../components/listings/ListingTile.tsx'
import { useKeepTrying } from '../../components/ui/hooks/useKeepTrying.ts'
import { logSimilarListing } from '../../device/monitoring/analytics'
import { t } from '../../i18n/t.ts'
import { fetchSimilarListings } from '../../store/discovery/foundListings.ts'
import { useSelector } from '../../store/hooks.ts'

const nested = { isNested: true }

/** Looked up again whenever somebody comes back to the page; what was found before stays meanwhile. */
export const SimilarListingsCarousel = ({ listingId }: { listingId: string }) => {
  const dispatch = useDispatch()
  const plant = useSelector(({ entities }) => entities.listings[listingId]?.publicData)
  const { genus, species, parentSpeciesA, parentSpeciesB } = plant ?? {}
  const isKnown = plant !== undefined
  const find = useCallback(() => {
    if (isKnown) dispatch(fetchSimilarListings({ listingId, genus, species, parentSpeciesA, parentSpeciesB }))
  }, [dispatch, isKnown, listingId, genus, species, parentSpeciesA, parentSpeciesB])
  useFocusEffect(find)

  const ids = useSelector(({ listingsScreen }) => listingsScreen.similarListings[listingId])
  const error = useSelector(({ listingsScreen }) => listingsScreen.errorSimilarListings[listingId] ?? null)
  useKeepTrying(error, find)
  if (!ids && error) return null
  return (
    <ListingRow title={t('screen:listing:SimilarListings')} ids={ids}>
      {id => (
        <ListingTile
          heart="never"
          key={id}
          id={id}
          layout="carousel"
          params={nested}
          onPress={() => logSimilarListing(id)}
        />
      )}
    </ListingRow>
  )
}
