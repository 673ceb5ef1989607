import { useMemo } from 'react'
import { useDispatch } from 'react-redux'
import { debounce } from '../../domain/debounce.ts'
import { t } from '../../i18n/t.ts'
import { openWith } from '../../navigation/service.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { followUser, wishToFollow } from '../../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn, selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'
import { selectIsFollowed } from '../../store/users/userSelectors.ts'

/**
 * What a follow button shows, and what a press of it does. Every press shows at once, on all buttons of this person;
 * it is sent when no other has come for `delay` milliseconds.
 */
export function useFollow(userId: string, delay = 0) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const isFollowed = useSelector(selectIsFollowed(userId))
  const send = useMemo(
    () => debounce(delay, (isWished: boolean) => dispatch(followUser(userId, isWished))),
    [delay, dispatch, userId],
  )
  // A visitor may turn out to be that very person.
  const follow = () => selectIsSomebodyElse(userId)(getState()) && dispatch(followUser(userId, true))
  const press = () => {
    if (!isSignedIn) return openWith('SignInModal', { reason: t('screen:signIn:ToFollow'), goOn: follow })
    dispatch(wishToFollow(userId, !isFollowed))
    send(!isFollowed)
  }
  return { isFollowed, press }
}
