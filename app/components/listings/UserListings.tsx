import { useCallback, useEffect } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import type { ListingPage } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectListingType } from '../../store/listings/listingSelectors.ts'
import type { Ids } from '../../store/paging.ts'
import { fetchUserListings } from '../../store/users/user.ts'
import { selectLacksListings, selectUserListingsState } from '../../store/users/userListings.ts'
import { ListStates } from '../ui/lists/ListStates.tsx'
import type { CardSale } from './ListingCard.tsx'
import { ListingGrid } from './ListingGrid.tsx'
import { ListingSkeletonRow } from './ListingSkeletonRow.tsx'

const none: Ids = []
const fromProfile = { isFromProfile: true }

interface Props {
  userId: string
  header?: React.ReactElement
  /** Only auctions, or only what has a price. */
  type?: 'auction' | 'sell'
  /** What the page of a plant is opened with. */
  params?: ListingPage
  Sale?: CardSale
}

/** All that somebody offers; it grows page by page. */
export const UserListings = ({ userId, header, type, params = fromProfile, Sale }: Props) => {
  const dispatch = useDispatch()
  const ids = useSelector(state => {
    const all = state.user.pages[userId]?.listingsToView ?? none
    return type ? all.filter(id => selectListingType(id)(state) === type) : all
  }, shallowEqual)
  const state = useSelector(selectUserListingsState(userId, ids.length), shallowEqual)
  const isLacking = useSelector(selectLacksListings(userId, ids.length))

  const load = useCallback(() => void dispatch(fetchUserListings({ userId })), [dispatch, userId])
  useEffect(() => {
    if (isLacking) load()
  }, [isLacking, load])

  return (
    <ListStates state={state} header={header} SkeletonRow={ListingSkeletonRow} reload={load} loadMore={load}>
      {around => <ListingGrid ids={ids} params={params} Sale={Sale} onEndReachedThreshold={0.5} {...around} />}
    </ListStates>
  )
}
