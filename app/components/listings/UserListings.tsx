import { useCallback, useEffect } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { ListingGrid } from './ListingGrid.tsx'
import { ListingSkeletonRow } from './ListingSkeletonRow.tsx'
import { ListStates } from '../ui/lists/ListStates.tsx'
import { useSelector } from '../../store/hooks.ts'
import type { Ids } from '../../store/paging.ts'
import { fetchUserListings } from '../../store/users/user.ts'
import { selectLacksListings, selectUserListingsState } from '../../store/users/userListings.ts'

const none: Ids = []
const fromProfile = { isFromProfile: true }

/** All that somebody offers; it grows page by page. */
export const UserListings = ({ userId, header }: { userId: string; header: React.ReactElement }) => {
  const dispatch = useDispatch()
  const ids = useSelector(({ user }) => user.pages[userId]?.listingsToView ?? none)
  const state = useSelector(selectUserListingsState(userId), shallowEqual)
  const isLacking = useSelector(selectLacksListings(userId))

  const load = useCallback(() => void dispatch(fetchUserListings({ userId })), [dispatch, userId])
  useEffect(() => {
    if (isLacking) load()
  }, [isLacking, load])

  return (
    <ListStates state={state} header={header} SkeletonRow={ListingSkeletonRow} reload={load} loadMore={load}>
      {around => <ListingGrid ids={ids} params={fromProfile} onEndReachedThreshold={0.5} {...around} />}
    </ListStates>
  )
}
