import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { selectPurchase } from '../../store/buying/checkoutSelectors.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'

/** Whoever waits longer, since nobody knows what became of the payment, may go and hears of it elsewhere. */
const selectHasToStay = (state: RootState, purchaseId: string) => {
  const { isPaying, isUnsure } = selectPurchase(state, purchaseId)
  return isPaying && !isUnsure
}

export function useStayWhilePaying(purchaseId: string) {
  const navigation = useNavigation()
  const { getState } = useStore()
  const hasToStay = useSelector(state => selectHasToStay(state, purchaseId))
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasToStay }), [navigation, hasToStay])
  // The way to the order opens before this screen is drawn again: the store knows first.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (selectHasToStay(getState(), purchaseId)) event.preventDefault()
      }),
    [navigation, getState, purchaseId],
  )
}
