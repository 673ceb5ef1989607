import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { useSelector } from '../../store/hooks.ts'
import { fetchMyWishlist, selectShownWishlist } from '../../store/wishlist.ts'
import { MyWishListScreen } from './MyWishListScreen.tsx'

export const MyWishListScreenContainer = () => {
  const dispatch = useDispatch()
  const load = useCallback(() => void dispatch(fetchMyWishlist()), [dispatch])
  useFocusEffect(load)
  const ids = useSelector(selectShownWishlist, shallowEqual)
  const { isLoading, result, error, listingsToView } = useSelector(({ WishListScreen }) => WishListScreen)
  // A heart pressed elsewhere names listings that were never read.
  const isRead = useSelector(({ entities }) => listingsToView.every(id => id in entities.listings))
  const isWaiting = (listingsToView.length === 0 || !isRead) && (isLoading || result === null)

  return <MyWishListScreen ids={ids} isWaiting={isWaiting} tryAgain={error ? load : undefined} />
}
