import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import { WebViewModal, type WebViewModalHandle } from '../../components/ui/web/WebViewModal.tsx'
import { getPaidPlan, MEMBERSHIP_FREE } from '../../domain/users/membership.ts'
import { webAddress } from '../../domain/webAddress.ts'
import { navigate } from '../../navigation/service.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import {
  fetchMembershipCheckoutSession,
  hostedPageLeft,
  initMembershipCheckoutSession,
} from '../../store/users/membership.ts'
import { MembershipCongratulations } from './MembershipCongratulations.tsx'
import { MembershipPage } from './MembershipPage.tsx'

const success = '/membership-success'
const closeUrls = [success, '/membership']

/** Sells the plans: whoever has one already goes on to the page where it can be changed. */
export const MembershipScreenContainer = ({ route }: { route: { params?: RootStackParams['Membership'] } }) => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const myUser = useSelector(selectMyUser)
  const { isLoading, result, checkoutSessionUrl } = useSelector(state => state.MembershipScreen)
  const [isYearly, setIsYearly] = useState(true)
  const [chosenPlan, setChosenPlan] = useState('')
  const [hasPaid, setHasPaid] = useState(false)
  const sheet = useRef<WebViewModalHandle>(null)
  const paidPlan = getPaidPlan(myUser)

  // A checkout belongs to one stay on this page, and ends with it: the next one may begin before the page has the focus.
  useFocusEffect(useCallback(() => () => void dispatch(initMembershipCheckoutSession()), [dispatch]))

  useEffect(() => {
    if (!checkoutSessionUrl) return
    const { current } = sheet
    current?.open()
    return () => {
      current?.close()
      // However it ended: nobody shall pay for a plan twice.
      dispatch(hostedPageLeft())
    }
  }, [checkoutSessionUrl, dispatch])

  const subscribe = (planId: string) => {
    if (isLoading) return
    if (!isSignedIn) return navigate('SignInModal')
    if (paidPlan) return navigate('MembershipMySubscription', { isSubscriptionUpdate: true })
    setChosenPlan(planId)
    dispatch(fetchMembershipCheckoutSession(planId, isYearly))
  }

  return (
    <>
      {hasPaid ? (
        <MembershipCongratulations username={myUser.metadata?.username} plan={chosenPlan} />
      ) : (
        <MembershipPage
          myPlan={paidPlan ?? (myUser.id && MEMBERSHIP_FREE)}
          wantedPlan={route.params?.plan}
          isYearly={isYearly}
          toggle={() => setIsYearly(!isYearly)}
          subscribe={subscribe}
          isLoading={isLoading}
          tryAgain={result === 'failure' && !paidPlan ? () => subscribe(chosenPlan) : undefined}
        />
      )}
      <WebViewModal
        ref={sheet}
        sourceUrl={checkoutSessionUrl ?? undefined}
        removeMobileParam
        modalTopOffset={40}
        closeUrls={closeUrls}
        handleClose={url => setHasPaid(Boolean(webAddress(url ?? '')?.pathname.includes(success)))}
        onClose={() => dispatch(initMembershipCheckoutSession())}
      />
    </>
  )
}
