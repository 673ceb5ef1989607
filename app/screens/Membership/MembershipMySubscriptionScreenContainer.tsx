/*
 * Opens a billing session for a member and closes the screen once the hosted page leads elsewhere.
 * Each time the screen gains focus it requests a session; the address arrives through the store
 * and goes to the view. People without a plan are sent to the membership page instead. The result
 * lives in the store and not here, so unmounting reports that the page was left.
 */
import { type NavigationProp, StackActions, useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { getIsMember } from '../../domain/users/membership.ts'
import { isBelow, webAddress } from '../../domain/webAddress.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { settings } from '../../settings.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { fetchMembershipPortalSession, hostedPageLeft } from '../../store/users/membership.ts'
import { MembershipMySubscriptionScreen } from './MembershipMySubscriptionScreen.tsx'

interface Props {
  route: { params?: RootStackParams['MembershipMySubscription'] }
  navigation: NavigationProp<RootStackParams>
}

/** Where members change or end their plan, on a page of the payment provider. */
export const MembershipMySubscriptionScreenContainer = ({ route, navigation }: Props) => {
  const dispatch = useDispatch()
  const { portalSessionUrl, resultPortalSession } = useSelector(state => state.MembershipScreen)
  const isKnown = useSelector(selectCurrentUserId) !== ''
  const isMember = useSelector(state => getIsMember(selectMyUser(state)))
  const isSubscriptionUpdate = route.params?.isSubscriptionUpdate ?? false

  // Serves both the focus effect and the retry button, so that both ask for the same kind of
  // session.
  const open = useCallback(
    () => void dispatch(fetchMembershipPortalSession({ isSubscriptionUpdate })),
    [dispatch, isSubscriptionUpdate],
  )
  // Runs on focus, and again if isMember turns true while the screen is in focus, which covers a
  // record that arrives late.
  useFocusEffect(
    useCallback(() => {
      if (isMember) open()
    }, [isMember, open]),
  )

  // Whoever has no plan finds them all there. One that was just ended stays on the page that says so.
  const hasNoPlan = isKnown && !isMember && !portalSessionUrl
  // Waits for a known user, since somebody whose record has not come yet would look like one
  // without a plan. A session address also holds it back: a member who ends the plan on the hosted
  // page is not taken away from it.
  useFocusEffect(
    useCallback(() => {
      if (hasNoPlan) navigation.dispatch(StackActions.popTo('Membership'))
    }, [hasNoPlan, navigation]),
  )
  useEffect(() => () => void dispatch(hostedPageLeft()), [dispatch])

  // Tells the end of the visit by its address. Anything below the billing pages, or no web address
  // at all, is ignored; the first other address goes back. If a second one follows, the screen has
  // lost focus by then, and the check keeps it from closing the screen underneath too.
  const follow = ({ url }: { url: string }) => {
    if (!webAddress(url) || isBelow(url, settings.billingPages)) return
    // One page may report several addresses on its way.
    if (navigation.isFocused()) goBackNavigation()
  }

  return (
    <MembershipMySubscriptionScreen
      isKnown={isKnown}
      url={portalSessionUrl}
      hasFailed={resultPortalSession === 'failure'}
      onNavigate={follow}
      tryAgain={open}
    />
  )
}
