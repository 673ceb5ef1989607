/*
 * Prepares the audience for a list component: the entries from useAudience, how a row is drawn and
 * keyed, the room left at the bottom and what stands there when nobody is present. The users also
 * go through useListKey, whose key and onLoad belong to the same list and have to be used
 * together.
 */
import { StyleSheet, View } from 'react-native'
import { useAudience } from '../../../components/live/channel/usePresence.ts'
import { Icon } from '../../../components/ui/Icon.tsx'
import { useListKey } from '../../../components/ui/lists/useListKey.ts'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import type { LivePresenceEntry } from '../../../domain/live/events.ts'
import { t } from '../../../i18n/t.ts'
import { AudienceRow } from './AudienceRow.tsx'

const { PALE } = materialTheme.COLORS

/**
 * Kept outside the hook, so the list gets the same function at every render.
 */
const renderItem = ({ item }: { item: LivePresenceEntry }) => <AudienceRow person={item} />
const keyExtractor = ({ userId = '' }: LivePresenceEntry) => userId

/** Who is in the room, as a `FlashList` shows it. */
export function useUserList() {
  const { users } = useAudience()
  const contentContainerStyle = useBottomRoom()
  const { key, onLoad } = useListKey(users)
  const usersFlatListProps = {
    data: users,
    renderItem,
    keyExtractor,
    onLoad,
    contentContainerStyle,
    ListEmptyComponent,
  }
  // The key stands apart from the props because React wants a key given directly and not spread
  // with the rest.
  return { key, usersFlatListProps }
}

const ListEmptyComponent = () => (
  <View style={styles.empty}>
    <Icon family="Feather" name="users" size={40} color={PALE} />
    <AppText size={18} color={PALE}>
      {t('screen:live:NoAudience')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({ empty: { alignItems: 'center', gap: BASE / 2, padding: 2 * BASE } })
