/*
 * Joins two sources on the person in the menu: the user record in the store and the data the menu
 * was opened with. The id picks the record, and the effect asks for it when it is not there. Until
 * it arrives, name and picture come from the menu's data, and a person who is gone keeps a display
 * name but no picture.
 */
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useUserMenu } from '../../../components/live/channel/UserMenuProvider.tsx'
import { mediaAddress } from '../../../domain/mediaAddress.ts'
import { isGone } from '../../../domain/records/entities.ts'
import { displayNameOf } from '../../../i18n/displayNameOf.ts'
import { settings } from '../../../settings.ts'
import { useSelector } from '../../../store/hooks.ts'
import { fetchUser } from '../../../store/users/user.ts'
import { selectUser } from '../../../store/users/userSelectors.ts'

/** Whom the menu is about: as their profile has it, and until that is there as the room does. */
export function usePersonInMenu() {
  const { userMenuModalUserId: userId = '', userMenuModalData: data = {} } = useUserMenu()
  const dispatch = useDispatch()
  const { user, averageRating } = useSelector(selectUser(userId))
  // A failed load never brings the record, so without this isLoading would stay true.
  const hasFailed = useSelector(state => !!state.user.errorsOfUsers[userId])
  const isUnknown = !user
  const isClosed = isGone(user)
  useEffect(() => {
    // Once the record arrives, isUnknown turns false and the effect has nothing to ask; a failure
    // changes none of its dependencies, so it does not ask again by itself.
    if (userId && isUnknown) dispatch(fetchUser(userId, undefined, true))
  }, [dispatch, userId, isUnknown])

  // The undefined fields come first so that each shape of data can be read the same way, and
  // whatever data holds replaces them.
  const shown = { displayName: undefined, username: undefined, avatarUrl: undefined, ...data }
  const picture = 'profilePicture' in data ? data.profilePicture : 'avatar' in data ? data.avatar : undefined
  return {
    userId,
    username: isClosed ? displayNameOf(user) : (user?.metadata?.username ?? shown.displayName ?? shown.username),
    picture: isClosed ? undefined : (user?.profilePicture ?? mediaAddress(shown.avatarUrl ?? picture, settings)),
    isVerified: user?.metadata?.verified ?? false,
    createdAt: user?.createdAt,
    averageRating,
    isLoading: isUnknown && !hasFailed,
  }
}
