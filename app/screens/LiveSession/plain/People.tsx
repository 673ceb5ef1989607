/*
 * Lists the audience with the number of viewers and the guest on video above it. Each row may
 * carry controls, which depend on who looks and on whom the row is about: People settles whether
 * there are any, and Decisions narrows them down by role. The calls themselves come from useLive,
 * and their results are not waited for.
 */
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { useAudience } from '../../../components/live/channel/usePresence.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import type { LivePresenceEntry } from '../../../domain/live/events.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { Control, Row, Section } from './Section.tsx'
import { useManages } from './useManages.ts'

/** Who is there, and what can be decided about each. */
export const People = () => {
  const { users, numberOfViewers } = useAudience()
  const myId = useSelector(selectCurrentUserId)
  const manages = useManages()
  // Nobody gets controls for the host, an anonymous viewer or themselves. The place in the key
  // keeps apart entries that share a userId or have none, as in 'undefined 0' and 'undefined 1'.
  return (
    <Section title="People">
      <AppText>{`${numberOfViewers} here`}</AppText>
      <Guest />
      {users.map((person, place) => (
        <Row key={`${person.userId} ${place}`}>
          <AppText>{person.isHost ? `${person.displayName} (host)` : person.displayName}</AppText>
          {manages && !person.isHost && !person.isAnonymous && person.userId !== myId && <Decisions person={person} />}
        </Row>
      ))}
    </Section>
  )
}

/**
 * Everyone sees the guest's name, but the control needs both a host who looks and a guest who is
 * there, since the id to remove comes from guestData.
 */
const Guest = () => {
  const { isHost } = useOpenShow()
  const { guestData, kickGuestOnLiveStream } = useLive()
  return (
    <Row>
      <AppText muted={!guestData}>{`Guest: ${guestData?.username ?? 'nobody'}`}</AppText>
      {isHost && guestData && (
        <Control title="Take off stage" onPress={() => void kickGuestOnLiveStream(guestData.userId)} />
      )}
    </Row>
  )
}

const Decisions = ({ person: { userId = '', displayName, profilePicture } }: { person: LivePresenceEntry }) => {
  const { isHost } = useOpenShow()
  const { mutedUsers, moderators, muteUser, blockUser, inviteUser, addUserModerator, rmUserModerator } = useLive()
  const moderator = { userId, displayName, avatarUrl: profilePicture }
  // The third member marks what is for the host; left out, it lets a moderator have the control
  // too. Title and call follow the current state, except that muteUser is called for 'Mute' and
  // 'Unmute' alike.
  const decisions: readonly (readonly [title: string, decide: () => void, isForHost?: boolean])[] = [
    [mutedUsers.includes(userId) ? 'Unmute' : 'Mute', () => void muteUser(userId)],
    ['Block', () => void blockUser(userId)],
    ['Invite', () => void inviteUser(userId), true],
    moderators[userId]
      ? ['Remove moderator', () => void rmUserModerator(userId), true]
      : ['Make moderator', () => void addUserModerator(moderator), true],
  ]
  // A moderator who is not the host keeps two of the four, muting and blocking, while the host
  // gets all four. The titles in one row differ, so they can serve as keys.
  return decisions
    .filter(([, , isForHost]) => isHost || !isForHost)
    .map(([title, decide]) => (
      <Control key={title} title={title} aria-label={`${title} ${displayName}`} onPress={decide} />
    ))
}
