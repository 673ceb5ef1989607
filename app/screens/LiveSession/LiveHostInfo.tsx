import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { useLive } from '../../components/live/channel/LiveProvider.tsx'
import { useOpenShow } from '../../components/live/channel/useRoom.ts'
import { useUserMenu } from '../../components/live/channel/UserMenuProvider.tsx'
import { ToldAvatar } from '../../components/live/ToldAvatar.tsx'
import { VideoText } from '../../components/live/VideoText.tsx'
import { useFresh } from '../../components/ui/hooks/useFresh.ts'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { IntlBadge } from '../../components/users/IntlBadge.tsx'
import { StarterBadge } from '../../components/users/StarterBadge.tsx'
import { VerifiedBadge } from '../../components/users/VerifiedBadge.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectHostId } from '../../store/live/showSelectors.ts'
import { fetchUser } from '../../store/users/user.ts'
import { selectUser } from '../../store/users/userSelectors.ts'
import { HostStanding } from './HostStanding.tsx'

/** Who hosts the show, and who is on video with them. */
export const LiveHostInfo = () => {
  const { liveId, guestData: guest, hasGuest } = useLive()
  const { isHost = false } = useOpenShow()
  const { openUserMenuModal } = useUserMenu()
  const dispatch = useDispatch()
  const hostId = useSelector(selectHostId(liveId)) ?? ''
  const { user } = useSelector(selectUser(hostId))
  const { username, verified, starter, international } = user?.metadata ?? {}
  const isUnknown = hostId !== '' && !username
  const read = useCallback(() => {
    if (isUnknown) dispatch(fetchUser(hostId, undefined, true))
  }, [dispatch, hostId, isUnknown])
  useFresh(read, { every: 30_000 })

  if (!username) return null
  const isWithGuest = hasGuest && guest
  const guestPicture = isWithGuest && <ToldAvatar profilePicture={guest.avatar} firstName={guest.username} />
  return (
    <View style={styles.host}>
      <UserAvatar userId={hostId} profilePicture={user?.profilePicture} firstName={username} isVerified={verified} />
      {isWithGuest && (
        <View style={styles.guest}>
          {isHost ? (
            <Tap
              aria-label={t('screen:live:GuestUsername', { username: guest.username ?? '' })}
              reach={reachOf(32)}
              onPress={() => openUserMenuModal(guest.userId, guest)}
            >
              {guestPicture}
            </Tap>
          ) : (
            guestPicture
          )}
        </View>
      )}
      <View style={styles.words}>
        <View style={styles.name}>
          <VideoText size={13} numberOfLines={1} style={styles.username}>
            {username}
          </VideoText>
          {verified && <VerifiedBadge size={18} />}
          {international && <IntlBadge size={16} />}
          {starter && <StarterBadge size={16} />}
        </View>
        {isWithGuest && (
          <VideoText size={10} numberOfLines={1} color={materialTheme.COLORS.WHITE}>
            {t('screen:live:GuestUsername', { username: guest.username ?? '' })}
          </VideoText>
        )}
        <HostStanding hostId={hostId} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  host: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-start', gap: BASE / 2 },
  guest: { marginLeft: -20 - BASE / 2, marginTop: 10 },
  words: { flexShrink: 1 },
  name: { flexDirection: 'row', alignItems: 'center' },
  username: { flexShrink: 1 },
})
