import type { LiveUsersEvent } from './events.ts'
import type { Room } from './room.ts'

/** Somebody has come on video: whoever else was invited would take their place, and is asked anew for that. */
export const withGuest = (room: Room, guestId?: string): Room => {
  if (!guestId || guestId === room.guest?.userId) return room
  return { ...room, invitedUsers: room.invitedUsers.filter(one => one === guestId) }
}

/** Who may speak, and who is on video with the host. */
export function hearUsers(room: Room, { action, users = [], userId, username, avatar }: LiveUsersEvent): Room {
  const without = (known: readonly string[]) => known.filter(one => !users.includes(one))
  // Any stranger can say this of anybody.
  const others = users.filter(one => one !== room.hostId)
  switch (action) {
    case 'mute':
      return { ...room, mutedUsers: [...without(room.mutedUsers), ...others] }
    case 'unmute':
      return { ...room, mutedUsers: without(room.mutedUsers) }
    case 'block':
      return { ...room, blockedUsers: [...without(room.blockedUsers), ...others] }
    case 'invite':
      return { ...room, invitedUsers: [...without(room.invitedUsers), ...users] }
    case 'join':
      return userId ? { ...withGuest(room, userId), guest: { userId, username, avatar } } : room
    case 'leave':
      return {
        ...room,
        invitedUsers: without(room.invitedUsers),
        guest: room.guest && users.includes(room.guest.userId) ? undefined : room.guest,
      }
    default:
      return room
  }
}
