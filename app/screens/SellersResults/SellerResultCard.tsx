import { Animated, StyleSheet, View } from 'react-native'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { dateTime } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'

interface Props {
  userId: string
  place: number
  /** How far the list was scrolled. */
  scroll: Animated.Value
}

/** A person; the card shrinks and fades as it leaves at the top. */
export const SellerResultCard = ({ userId, place, scroll }: Props) => {
  const { profilePicture, displayName, createdAt, metadata } =
    useSelector(({ entities }) => entities.users[userId]) ?? {}
  const leaving = (end: number) =>
    scroll.interpolate({
      inputRange: [place * height, (place + end) * height],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    })

  return (
    <Animated.View style={[styles.room, { opacity: leaving(0.5), transform: [{ scale: leaving(2) }] }]}>
      <Tap style={[layoutStyles.shadow, styles.card]} onPress={() => navigate('ProfileModal', { userId })}>
        <UserAvatar aria-hidden size={avatar} profilePicture={profilePicture} firstName={displayName} />
        <AppText bold center size={20} numberOfLines={1} color={materialTheme.COLORS.PRIMARY}>
          {metadata?.username}
        </AppText>
        {createdAt && (
          <AppText muted>
            {t('screen:user:MemberFrom', { dateResume: dateTime(createdAt).format('MMMM, YYYY') })}
          </AppText>
        )}
        <AppText center size={12} numberOfLines={1}>
          {displayName}
        </AppText>
      </Tap>
    </Animated.View>
  )
}

/** Keeps the room of a card that is on its way. */
export const SellerSkeleton = () => (
  <View style={styles.room}>
    <Skeleton height={height - BASE} radius={BASE} />
  </View>
)

const avatar = 70
const height = avatar + 4 * BASE + 80
const styles = StyleSheet.create({
  room: { height, paddingHorizontal: BASE, paddingBottom: BASE },
  card: { flex: 1, padding: BASE, gap: 2, borderRadius: BASE, alignItems: 'center', justifyContent: 'center' },
})
