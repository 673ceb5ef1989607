import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { useUserMenu } from '../../../components/live/channel/UserMenuProvider.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { ScreenSheet } from '../../../components/ui/sheets/ScreenSheet.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectHostId } from '../../../store/live/showSelectors.ts'
import { selectCurrentUserId } from '../../../store/users/currentUserSelectors.ts'
import { PersonChoices } from './PersonChoices.tsx'
import { PersonHeader } from './PersonHeader.tsx'
import { usePersonInMenu } from './usePersonInMenu.ts'

const { NIGHT, SECONDARY } = materialTheme.COLORS

/** Who somebody in the room is, and what can be done about them. */
export const UserMenuSheet = () => {
  const { userMenuModal, closeUserMenuModal } = useUserMenu()
  return (
    <ScreenSheet
      aria-label={t('screen:live:CallMore')}
      isFitted
      ground={NIGHT}
      isOpen={userMenuModal}
      close={closeUserMenuModal}
    >
      <Menu />
    </ScreenSheet>
  )
}

const Menu = () => {
  const { liveId } = useOpenShow()
  const person = usePersonInMenu()
  const myId = useSelector(selectCurrentUserId)
  const hostId = useSelector(selectHostId(liveId))
  const isProtected = [myId, hostId].includes(person.userId)
  const room = useBottomRoom()
  if (!person.username && person.isLoading) return <ActivityIndicator size="large" color={SECONDARY} style={room} />
  return (
    <ScrollView contentContainerStyle={[styles.content, room]}>
      <PersonHeader person={person} canFollow={!isProtected} />
      <PersonChoices person={person} isProtected={isProtected} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { paddingHorizontal: BASE } })
