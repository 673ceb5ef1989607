import { useCallback, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { NoListingsYet, PageFooter } from '../../components/listing/aroundListings.tsx'
import { ListingGrid } from '../../components/listing/ListingGrid.tsx'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { useSelector } from '../../store/hooks.ts'
import type { Ids } from '../../store/paging.ts'
import { fetchUserListings } from '../../store/user.ts'

const none: Ids = []
const fromProfile = { isFromProfile: true }

/** All that somebody offers; it grows page by page. */
export const UserListings = ({ userId, header }: { userId: string; header: React.ReactElement }) => {
  const dispatch = useDispatch()
  const page = useSelector(({ user }) => user.pages[userId])
  const isLoading = useSelector(({ user }) => user.isLoadingListings[userId] ?? false)
  const hasFailed = useSelector(({ user }) => Boolean(user.errorsOfListings[userId]))
  const { listingsToView = none, listingsEndCursor = 1, hasNextPage = true } = page ?? {}

  const load = useCallback(() => void dispatch(fetchUserListings({ userId })), [dispatch, userId])
  // The page of a plant may have brought a few already.
  const isBegun = listingsEndCursor > 1
  const isIdle = !isBegun && !isLoading && !hasFailed
  useEffect(() => {
    if (isIdle) load()
  }, [isIdle, load])

  return (
    <ListingGrid
      ids={listingsToView}
      params={fromProfile}
      onEndReachedThreshold={0.5}
      onEndReached={() => {
        if (isBegun && hasNextPage && !isLoading) load()
      }}
      ListHeaderComponent={header}
      ListEmptyComponent={hasFailed ? <LoadFailed tryAgain={load} /> : <NoListingsYet isLoading={!isBegun} />}
      ListFooterComponent={
        listingsToView.length > 0 ? (
          <PageFooter isLoading={isLoading} tryAgain={hasFailed ? load : undefined} />
        ) : undefined
      }
    />
  )
}
