import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { selectAreRatesOld } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'

/**
 * Asks again for the rates of a purchase as soon as its buyer has another plan, and looks. Another step of the same
 * purchase may lie on top, with another address.
 */
export function useRatesOfPlan(purchaseId: string, ask: () => void) {
  const areOld = useSelector(state => selectAreRatesOld(state, purchaseId))
  const isAsked = useIsFocused() && areOld
  useEffect(() => {
    if (isAsked) ask()
  }, [isAsked, ask])
}
