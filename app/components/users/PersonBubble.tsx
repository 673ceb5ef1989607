import { StyleSheet } from 'react-native'
import { truncate } from '../../domain/text.ts'
import { t } from '../../i18n/t.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE } from '../ui/theme.ts'
import { UserAvatar, type UserAvatarProps } from '../ui/UserAvatar.tsx'

interface Props extends Pick<UserAvatarProps, 'profilePicture' | 'isVerified' | 'isLive'> {
  username?: string
  /** For the initials. */
  displayName?: string
  /** Offers what one has not seen yet. */
  hasNews?: boolean
  onPress: () => void
}

/** A person in a `PeopleStrip`: the picture, and the name below it. */
export const PersonBubble = ({ username = '', displayName, hasNews = false, onPress, ...avatar }: Props) => (
  <Tap
    aria-label={[
      username || displayName || t('screen:tabs:ProfileTab'),
      avatar.isLive && 'LIVE',
      hasNews && t('screen:myFeed:newListings'),
    ]
      .filter(Boolean)
      .join(', ')}
    style={styles.person}
    onPress={onPress}
  >
    <UserAvatar {...avatar} size={60} firstName={displayName} highlight={hasNews} style={styles.avatar} />
    <AppText bold center size={11} numberOfLines={1}>
      {truncate(username)}
    </AppText>
  </Tap>
)

const styles = StyleSheet.create({
  person: { minWidth: 60 + BASE, paddingHorizontal: BASE / 4, gap: 3 },
  // The ring of those with news makes a picture larger.
  avatar: { height: 65, justifyContent: 'center' },
})
