import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { type ReactNode, useRef } from 'react'
import type { RouteParams } from '../../../navigation/routes.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectIsAtPaymentPage } from '../../../store/live/purchaseSelectors.ts'
import { selectCurrentUserIsVerified } from '../../../store/users/currentUserSelectors.ts'
import { useKeptRoom } from './useKeptRoom.ts'
import { SupabaseContext } from './useRoom.ts'

interface Props {
  liveId: string
  myUserId?: string
  myDisplayName?: string
  myProfilePicture?: string
  isHost?: boolean
  isInPracticeMode?: boolean
  children?: ReactNode
}

/** After so many failures of its channel a room is opened anew. */
const renewals = 5

/** The channel of an open show, and what is known of its room. */
export function SupabaseProvider({ liveId, isHost = false, children, ...props }: Props) {
  const { myUserId, myDisplayName, myProfilePicture, isInPracticeMode } = props
  const isVerified = useSelector(selectCurrentUserIsVerified)
  const entry = { isHost, isVerified, userId: myUserId, displayName: myDisplayName, profilePicture: myProfilePicture }
  const { shouldKeepPracticeMode } = (useRoute().params ?? {}) as NonNullable<RouteParams['LiveSession']>

  const navigation = useNavigation()
  const isPaying = useSelector(selectIsAtPaymentPage(liveId))
  const failures = useRef(0)
  const mayRenew = () => {
    failures.current += 1
    if (failures.current <= renewals || isPaying) return true
    navigation.dispatch(StackActions.replace('LiveSession', { liveId, isHost, shouldKeepPracticeMode }))
    return false
  }

  const value = useKeptRoom({ liveId, myUserId, isHost, isInPracticeMode, entry, mayRenew })
  return <SupabaseContext value={value}>{children}</SupabaseContext>
}

const always = () => true

/** The same for the screen on which the host prepares the show, who is not in the room there. */
export function SupabaseAdminProvider({ liveId, myUserId, children }: Pick<Props, 'liveId' | 'myUserId' | 'children'>) {
  const value = useKeptRoom({ liveId, myUserId, isHost: true, mayRenew: always })
  return <SupabaseContext value={value}>{children}</SupabaseContext>
}
