import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { UNPIN_MESSAGE } from '../../../components/live/channel/useMessages.ts'
import { useUserMenu } from '../../../components/live/channel/UserMenuProvider.tsx'
import { ToldAvatar } from '../../../components/live/ToldAvatar.tsx'
import { videoGround, VideoText } from '../../../components/live/VideoText.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import type { ShownLine } from '../../../domain/live/chatLines.ts'
import { t } from '../../../i18n/t.ts'
import { Speaker } from './Speaker.tsx'

const { SECONDARY, WHITE } = materialTheme.COLORS

/** Strangers may write books: one line leaves room for others, the more so if it stays. */
const mostRows = 10
const mostPinned = 3

/** What one person has said, or that somebody came or bought. A tap leads to who it was. */
export const LiveChatRow = memo(({ line, isPinned = false }: { line: ShownLine; isPinned?: boolean }) => {
  const { userId, displayName, avatarUrl, isVerified, avatars, message, type } = line
  const { openUserMenuModal } = useUserMenu()
  const isNotice = type === 'system'
  const pinnable = isPinned ? UNPIN_MESSAGE : isNotice ? undefined : line
  return (
    <Tap
      disabled={!userId}
      role={userId ? 'button' : 'none'}
      style={styles.row}
      onPress={() => openUserMenuModal(userId!, line, pinnable)}
    >
      {avatars ? (
        avatars.map((one, place) => (
          <ToldAvatar
            key={place}
            aria-hidden
            noBorder
            size={26}
            profilePicture={one.avatarUrl}
            firstName={one.displayName}
            style={place > 0 && styles.overlapping}
          />
        ))
      ) : (
        <ToldAvatar
          aria-hidden
          noBorder
          profilePicture={avatarUrl}
          firstName={displayName}
          isVerified={isVerified}
          style={styles.avatar}
        />
      )}
      <View style={[videoGround, styles.words]}>
        {displayName && <Speaker {...line} />}
        <VideoText size={12} numberOfLines={isPinned ? mostPinned : mostRows} color={isNotice ? SECONDARY : WHITE}>
          {message}
        </VideoText>
      </View>
      {isPinned && (
        <View style={[videoGround, styles.pin]}>
          <Icon family="AntDesign" name="pushpin" aria-label={t('screen:live:Pinned')} size={16} color={WHITE} />
        </View>
      )}
    </Tap>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: 3, gap: BASE / 4 },
  avatar: { alignSelf: 'flex-start' },
  overlapping: { marginLeft: -12 - BASE / 4 },
  words: { flexShrink: 1 },
  pin: { paddingVertical: 4, transform: [{ scaleX: -1 }] },
})
