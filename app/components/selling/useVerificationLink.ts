import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useSelector } from '../../store/hooks.ts'
import { fetchStripeAccountLink } from '../../store/selling/payoutAccount.ts'
import { useFresh } from '../ui/hooks/useFresh.ts'

/** The payment provider's links hold only a few minutes. */
const lastsMs = 240_000

/** Where a payout account is verified, once there is one. */
export function useVerificationLink(hasAccount = true) {
  const dispatch = useDispatch()
  const { stripeAccountLink, result } = useSelector(state => state.payoutAccount)
  const tryAgain = useCallback(() => {
    if (hasAccount) dispatch(fetchStripeAccountLink())
  }, [dispatch, hasAccount])
  useFresh(tryAgain, { every: lastsMs })
  return { link: stripeAccountLink, hasFailed: result === 'failure', tryAgain }
}
