import { useCallback, useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { useKeepTrying } from '../../components/ui/hooks/useKeepTrying.ts'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { isFinalRefusal } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { fetchUser, refreshUser } from '../../store/users/user.ts'
import { selectIsGone } from '../../store/users/userSelectors.ts'
import { ProfileFrame } from './ProfileFrame.tsx'
import { ProfilePage } from './ProfilePage.tsx'
import { ProfileSkeleton } from './ProfileSkeleton.tsx'

/** Somebody's public page, opened by id or, from a shop link, by username. What is known of them shows at once. */
export const ProfileModalScreenContainer = ({ route }: { route: { params?: RootStackParams['ProfileModal'] } }) => {
  const { userId, username } = route.params ?? {}
  const asked = userId ?? username ?? ''
  const dispatch = useDispatch()
  const id = useSelector(({ user }) => userId ?? user.idsByUsername[asked] ?? '')
  const isKnown = useSelector(({ entities }) => id in entities.users)
  const isGone = useSelector(selectIsGone(id))
  const error = useSelector(({ user }) => user.errorsOfUsers[asked])
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)

  const load = useCallback(() => {
    if (asked) dispatch(fetchUser(userId, username))
  }, [asked, dispatch, userId, username])
  // A log-out ends every load, that of a public page too.
  useEffect(load, [load, isSignedIn])
  useKeepTrying(isFinalRefusal(error?.status) ? null : (error ?? null), load)
  const refresh = useCallback(() => {
    if (id) dispatch(refreshUser(id))
  }, [dispatch, id])
  useFresh(refresh, { every: 60_000, isRead: true })

  if (!asked || isGone || isFinalRefusal(error?.status)) {
    return (
      <ProfileFrame>
        <EmptyState
          isPage
          icon={{ family: 'Feather', name: 'user-x' }}
          title={t('screen:user:NotFound')}
          button={{ title: t('screen:form:Explore'), onPress: () => navigate('Home') }}
        />
      </ProfileFrame>
    )
  }
  if (isKnown) return <ProfilePage key={id} userId={id} tryAgain={error ? load : undefined} />
  return <ProfileFrame>{error ? <LoadFailed isPage tryAgain={load} /> : <ProfileSkeleton />}</ProfileFrame>
}
