import { useMemo } from 'react'
import { useDispatch } from 'react-redux'
import { debounce } from '../../domain/debounce.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { followUser, wishToFollow } from '../../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { selectIsFollowed } from '../../store/users/userSelectors.ts'

/**
 * What a follow button shows, and what a press of it does. Every press shows at once, on all buttons of this person;
 * it is sent when no other has come for `delay` milliseconds.
 */
export function useFollow(userId: string, delay = 0) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const isFollowed = useSelector(selectIsFollowed(userId))
  const send = useMemo(
    () => debounce(delay, (isWished: boolean) => dispatch(followUser(userId, isWished))),
    [delay, dispatch, userId],
  )
  const press = () => {
    if (!isSignedIn) return navigate('SignInModal')
    dispatch(wishToFollow(userId, !isFollowed))
    send(!isFollowed)
  }
  return { isFollowed, press }
}
