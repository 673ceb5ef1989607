import equal from 'fast-deep-equal'
import type { LiveUsersEvent } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { blockLiveUser, muteLiveUser } from '../../../store/live/room.ts'
import { updateLiveModerators } from '../../../store/live/session.ts'
import { selectIsModerator, selectLiveModerators } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { useBroadcast, useOpenShow, useRoom, useSaving } from './useRoom.ts'

export const useIsModerator = () => useSelector(selectIsModerator(useOpenShow().liveId))

/**
 * What hosts and moderators decide about others. Each tells whether the room has heard it; it is saved in any case, and
 * found when the room data are read again.
 */
export function useModeration() {
  const { liveId } = useOpenShow()
  const broadcast = useBroadcast()
  const save = useSaving()
  const mutedUsers = useRoom(room => room.mutedUsers)
  const tell = (action: LiveUsersEvent['action'], userId: string) => broadcast('users', { action, users: [userId] })

  return {
    moderators: useSelector(selectLiveModerators(liveId), equal),
    isModerator: useIsModerator(),
    mutedUsers,
    isMutedInChat: mutedUsers.includes(useSelector(selectCurrentUserId)),
    inviteUser: (userId: string) => tell('invite', userId),
    blockUser(userId: string) {
      save(blockLiveUser({ liveId, userId }))
      return tell('block', userId)
    },
    /** Or lets them speak again. */
    muteUser(userId: string) {
      const isMuted = !mutedUsers.includes(userId)
      save(muteLiveUser({ liveId, userId, isMuted }))
      return tell(isMuted ? 'mute' : 'unmute', userId)
    },
    addUserModerator({ userId, displayName, avatarUrl }: { userId: string; displayName?: string; avatarUrl?: string }) {
      const moderator = {
        id: userId,
        key: displayName,
        label: displayName,
        profileImage: avatarUrl,
        type: 'user',
      } as const
      save(updateLiveModerators(liveId, { added: [moderator] }))
      return tell('add-moderator', userId)
    },
    rmUserModerator(userId: string) {
      save(updateLiveModerators(liveId, { removed: [userId] }))
      return tell('rm-moderator', userId)
    },
  }
}
