import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDispatch } from 'react-redux'
import { BASE } from '../../components/ui/theme.ts'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { getIsMember } from '../../domain/users/membership.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOrdersCount } from '../../store/orders/myBookings.ts'
import { myUserReset } from '../../store/users/currentUser.ts'
import { selectCurrentUserHasAStripeAccount, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { selectNumberOfReviews, selectUser } from '../../store/users/userSelectors.ts'
import { LogOutRow } from './LogOutRow.tsx'
import { MenuPage } from './MenuPage.tsx'
import { MenuSkeleton } from './MenuSkeleton.tsx'
import { ProfileCard } from './ProfileCard.tsx'
import { accountSections } from './sections.tsx'

/** The Profile tab of whoever is signed in. Logging out works before the record is there, and without it. */
export const SettingsMenuContainer = () => {
  const dispatch = useDispatch()
  const { top } = useSafeAreaInsets()
  const user = useSelector(selectMyUser)
  const numberOfListings = useSelector(state => state.myUser.numberOfListingsPublished)
  const { averageRating } = useSelector(selectUser(user.id ?? ''))
  const counted = useSelector(state => state.myUser.numberOfReviews)
  const numberOfReviews = useSelector(selectNumberOfReviews(user.id ?? '')) || counted
  const hasAStripeAccount = useSelector(selectCurrentUserHasAStripeAccount)
  const bookingBadge = useSelector(selectOrdersCount)

  useFocusEffect(useCallback(() => void dispatch(myUserReset()), [dispatch]))

  return (
    <MenuPage
      sections={user.id ? accountSections({ isMember: getIsMember(user), hasAStripeAccount, bookingBadge }) : []}
      top={
        <View style={{ paddingTop: top + BASE }}>
          {user.id ? (
            <ProfileCard {...{ user, numberOfListings, numberOfReviews, averageRating }} />
          ) : (
            <NoRecordYet loading={<MenuSkeleton />} />
          )}
        </View>
      }
    >
      <LogOutRow />
    </MenuPage>
  )
}
