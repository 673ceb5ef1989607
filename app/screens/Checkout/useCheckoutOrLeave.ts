import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { leave } from '../../components/leave.ts'
import { useSelector } from '../../store/hooks.ts'

/**
 * The listing whose purchase this step is about. Without one, as after a reload, or once another purchase was begun over
 * it, the step leads back to where one begins.
 */
export function useCheckoutOrLeave(isReady = true) {
  const listingId = useSelector(state => state.checkoutScreen.listingId)
  const [mine] = useState(listingId)
  const isThere = isReady && mine !== null && listingId === mine
  useFocusEffect(
    useCallback(() => {
      if (!isThere) leave()
    }, [isThere]),
  )
  return mine ?? ''
}
