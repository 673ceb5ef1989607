import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'

/** Nobody can order from a seller whose payout account is not in order: they hear of it here, once. `isLive` speaks of shows. */
export function usePayoutWarning(isLive = false) {
  const isDue = useSelector(state => {
    const { stripeConnected, isStripeAccountNotValid } = selectMyUser(state)
    return Boolean(stripeConnected && isStripeAccountNotValid) && !state.payoutAccount.hasConsultedStripeWarning
  })
  useFocusEffect(
    useCallback(() => {
      if (isDue) navigate('StripeAccountNotVerified', { isLive })
    }, [isDue, isLive]),
  )
}
