import type { FlashListProps } from '@shopify/flash-list'
import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { ListingTile } from '../../components/listing/ListingTile.tsx'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { useListKey } from '../../components/useListKey.ts'
import type { Ids } from '../../store/paging.ts'
import type { RootState } from '../../store/root.ts'
import { fetchUserListings } from '../../store/user.ts'
import { NoListingsYet, PageFooter } from './aroundListings.tsx'

const none: Ids = []

/** All that somebody offers, in two columns that grow page by page: the key and the props of the list. */
export function useUserListingsList(userId: string) {
  const dispatch = useDispatch()
  const page = useSelector(({ user }: RootState) => user.pages[userId])
  const isLoading = useSelector(({ user }: RootState) => user.isLoadingListings[userId] ?? false)
  const hasFailed = useSelector(({ user }: RootState) => Boolean(user.errorsOfListings[userId]))
  const { listingsToView = none, listingsEndCursor = 1, hasNextPage = true } = page ?? {}

  const load = useCallback(() => void dispatch(fetchUserListings({ userId })), [dispatch, userId])
  // The page of a plant may have brought a few already.
  const isBegun = listingsEndCursor > 1
  const isIdle = !isBegun && !isLoading && !hasFailed
  useEffect(() => {
    if (isIdle) load()
  }, [isIdle, load])

  const listingsFlatListProps = {
    data: listingsToView,
    numColumns: 2,
    keyExtractor: id => id,
    renderItem: ({ item, index }) => (
      <View style={index % 2 ? styles.right : undefined}>
        <ListingTile id={item} layout="column" params={fromProfile} />
      </View>
    ),
    onEndReachedThreshold: 0.5,
    onEndReached: () => {
      if (isBegun && hasNextPage && !isLoading) load()
    },
    showsVerticalScrollIndicator: false,
    ListEmptyComponent: hasFailed ? <LoadFailed tryAgain={load} /> : <NoListingsYet isLoading={!isBegun} />,
    ListFooterComponent:
      listingsToView.length > 0 ? (
        <PageFooter isLoading={isLoading} tryAgain={hasFailed ? load : undefined} />
      ) : undefined,
  } satisfies FlashListProps<string>

  return { listKey: useListKey(listingsToView.length), listingsFlatListProps }
}

const fromProfile = { isFromProfile: true }
const styles = StyleSheet.create({ right: { alignItems: 'flex-end' } })
