import { StyleSheet } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { UNPIN_MESSAGE } from '../../../components/live/channel/useMessages.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useUserMenu } from '../../../components/live/channel/UserMenuProvider.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import type { IconSource } from '../../../components/ui/iconFamilies.ts'
import { Tap } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { type PersonChoice, personChoices } from '../../../domain/live/personChoices.ts'
import { t, type TextKey } from '../../../i18n/t.ts'
import { useDecisions } from './useDecisions.ts'

const { WHITE } = materialTheme.COLORS

const looks: Readonly<Record<PersonChoice, readonly [TextKey, IconSource]>> = {
  viewProfile: ['screen:live:UserMenuViewProfile', { family: 'Feather', name: 'shopping-bag' }],
  endVideo: ['screen:live:UserMenuRemoveGuestUser', { family: 'Feather', name: 'video-off' }],
  invite: ['screen:live:UserMenuInviteUser', { family: 'Feather', name: 'video' }],
  addModerator: ['screen:live:UserMenuAddModerator', { family: 'Feather', name: 'shield' }],
  removeModerator: ['screen:live:UserMenuRemoveModerator', { family: 'Feather', name: 'shield-off' }],
  unpin: ['screen:live:UserMenuUnPinMessage', { family: 'AntDesign', name: 'pushpin' }],
  pin: ['screen:live:UserMenuPinMessage', { family: 'AntDesign', name: 'pushpin' }],
  block: ['screen:live:UserMenuBlockUser', { family: 'Feather', name: 'slash' }],
  unmute: ['screen:live:UserMenuUnMuteUser', { family: 'Feather', name: 'mic' }],
  mute: ['screen:live:UserMenuMuteUser', { family: 'Feather', name: 'mic-off' }],
}

interface Props {
  person: Parameters<typeof useDecisions>[0]
  /** The host, or whoever looks: nobody decides about them. */
  isProtected: boolean
}

/** What can be done about somebody. */
export const PersonChoices = ({ person, isProtected }: Props) => {
  const { isHost = false } = useOpenShow()
  const { isModerator, moderators, mutedUsers, guestData } = useLive()
  const { userMenuModalMessage: line } = useUserMenu()
  const decide = useDecisions(person)
  const { userId } = person
  const message = typeof line === 'object' ? line.message : undefined
  const choices = personChoices({
    isHost,
    isModerator,
    line: line === UNPIN_MESSAGE ? 'pinned' : line && 'free',
    isProtected,
    isGuest: guestData?.userId === userId,
    isTheirModerator: !!moderators[userId],
    isMuted: mutedUsers.includes(userId),
  })
  return choices.map(choice => {
    const [title, icon] = looks[choice]
    return (
      <Tap key={choice} style={styles.choice} onPress={() => void decide(choice)}>
        <Icon {...icon} size={20} color={WHITE} />
        <AppText size={16} color={WHITE} numberOfLines={choice === 'pin' ? 1 : undefined} style={styles.title}>
          {t(title as 'screen:live:UserMenuPinMessage', { message })}
        </AppText>
      </Tap>
    )
  })
}

const styles = StyleSheet.create({
  choice: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: BASE },
  title: { flex: 1 },
})
