import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { EmptyState } from '../../components/EmptyState.tsx'
import { BASE } from '../../components/theme.ts'
import { getIsMember } from '../../domain/membership.ts'
import { t } from '../../i18n/t.ts'
import { getCurrentUser, myUserReset } from '../../store/currentUser.ts'
import {
  selectBookingsBadge,
  selectCurrentUserHasAStripeAccount,
  selectMyUser,
} from '../../store/currentUserSelectors.ts'
import type { RootState } from '../../store/root.ts'
import { selectUser } from '../../store/userSelectors.ts'
import { LogOutRow } from './LogOutRow.tsx'
import { MenuPage } from './MenuPage.tsx'
import { MenuSkeleton } from './MenuSkeleton.tsx'
import { ProfileCard } from './ProfileCard.tsx'
import { accountSections } from './sections.tsx'

/** The Profile tab of whoever is signed in. Logging out works before the record is there, and without it. */
export const SettingsMenuContainer = () => {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const { top } = useSafeAreaInsets()
  const user = useSelector(selectMyUser)
  const hasFailed = useSelector((state: RootState) => state.myUser.error !== null)
  const numberOfListings = useSelector((state: RootState) => state.myUser.numberOfListingsPublished)
  const { numberOfComments, averageRating } = useSelector(selectUser(user.id ?? ''))
  const hasAStripeAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const bookingBadge = useSelector(selectBookingsBadge)

  useFocusEffect(
    useCallback(() => {
      const { entities, myUser } = getState()
      const isOnItsWay = entities.myUser.id || myUser.isLoading
      dispatch(isOnItsWay ? myUserReset() : getCurrentUser())
    }, [dispatch, getState]),
  )

  return (
    <MenuPage
      sections={user.id ? accountSections({ isMember: getIsMember(user), hasAStripeAccount, bookingBadge }) : []}
      top={
        <View style={{ paddingTop: top + BASE }}>
          {user.id ? (
            <ProfileCard {...{ user, numberOfListings, averageRating }} numberOfReviews={numberOfComments} />
          ) : hasFailed ? (
            <EmptyState
              icon={{ family: 'Feather', name: 'alert-circle' }}
              title={t('screen:form:Error')}
              button={{ title: t('screen:form:TryAgain'), onPress: () => dispatch(getCurrentUser()) }}
            />
          ) : (
            <MenuSkeleton />
          )}
        </View>
      }
    >
      <LogOutRow />
    </MenuPage>
  )
}
