import { useMemo } from 'react'
import { useSelector } from '../../../store/hooks.ts'
import {
  selectCurrentUserId,
  selectCurrentUserIsVerified,
  selectCurrentUserProfilePicture,
  selectCurrentUserUserName,
} from '../../../store/users/currentUserSelectors.ts'

/** How the signed-in person is named in what they say on the channel. */
export function useSpeaker() {
  const userId = useSelector(selectCurrentUserId)
  const displayName = useSelector(selectCurrentUserUserName)
  const avatarUrl = useSelector(selectCurrentUserProfilePicture)
  const isVerified = useSelector(selectCurrentUserIsVerified)
  return useMemo(() => ({ userId, displayName, avatarUrl, isVerified }), [userId, displayName, avatarUrl, isVerified])
}
