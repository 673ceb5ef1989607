import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector, useStore } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'

/** Whoever waits longer, since nobody knows what became of the payment, may go and hears of it elsewhere. */
const selectHasToStay = ({ checkoutScreen: { isPaying, isUnsure } }: RootState) => isPaying && !isUnsure

export function useStayWhilePaying() {
  const navigation = useNavigation()
  const { getState } = useStore()
  const hasToStay = useSelector(selectHasToStay)
  useEffect(() => navigation.setOptions({ gestureEnabled: !hasToStay }), [navigation, hasToStay])
  // The way to the order opens before this screen is drawn again: the store knows first.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (selectHasToStay(getState())) event.preventDefault()
      }),
    [navigation, getState],
  )
}
