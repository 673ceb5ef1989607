import { StyleSheet, View } from 'react-native'
import { layoutStyles } from '../../components/ui/layoutStyles.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { PlanBadge } from '../../components/users/PlanBadge.tsx'
import type { MyUser } from '../../domain/records/records.ts'
import { dateTime } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { PlanPill } from './PlanPill.tsx'

const { COLORS } = materialTheme

interface Props {
  user: MyUser
  /** Absent until they are known. */
  numberOfListings?: number
  numberOfReviews?: number
  averageRating?: string
}

/** Keeps the line. */
const noText = ' '

/** Who is signed in, as others see them; it leads to their profile. */
export const ProfileCard = ({ user, numberOfListings, numberOfReviews, averageRating }: Props) => {
  const { firstName = '', lastName = '', profilePicture, numberOfFollowers = 0, createdAt } = user

  return (
    <View style={styles.card}>
      {/* Beneath the words, since the pill is a button of its own. */}
      <Tap
        aria-label={t('screen:user:SeeProfile')}
        style={[layoutStyles.shadow, styles.ground]}
        pressedStyle={styles.pressed}
        onPress={() => navigate('ProfileModal', { userId: user.id })}
      />
      <View style={styles.words}>
        <View style={styles.name}>
          <AppText
            bold
            h5
            role="heading"
            aria-level={1}
            numberOfLines={1}
            color={COLORS.PRIMARY}
            style={styles.username}
          >
            {user.metadata?.username}
          </AppText>
          {/* By the stored plan, whether it is paid or not. */}
          <PlanBadge plan={user.privateData?.membershipPlanId} />
        </View>
        <AppText size={11}>{`${firstName} ${lastName}`}</AppText>
        <AppText size={13} muted>
          {t('screen:user:MemberFrom', { dateResume: createdAt ? dateTime(createdAt).format('MMMM, YYYY') : '' })}
        </AppText>
        <AppText size={13}>
          {numberOfListings === undefined
            ? noText
            : t('screen:user:NumberOfListingsCurrentUser', { count: numberOfListings })}
        </AppText>
        <AppText size={13}>
          {numberOfReviews === undefined
            ? noText
            : t('screen:user:NumberOfReviewsCurrentUser', { count: numberOfReviews })}
          {averageRating && ` (${averageRating} Rating)`}
        </AppText>
        {numberOfFollowers > 0 && (
          <AppText size={13} bold>
            {t('screen:user:nbOfFollower', { count: numberOfFollowers })}
          </AppText>
        )}
        <AppText aria-hidden size={12} bold color={COLORS.INFO}>
          {t('screen:user:SeeProfile')}
        </AppText>
      </View>
      <View style={styles.side}>
        <UserAvatar size="large" {...{ profilePicture, firstName, lastName }} style={styles.picture} />
        <PlanPill user={user} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE, marginHorizontal: BASE, padding: BASE },
  ground: { position: 'absolute', inset: 0, borderRadius: BASE },
  pressed: { backgroundColor: COLORS.SECONDARY_LIGHT },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: 2, pointerEvents: 'none' },
  name: { flexDirection: 'row', alignItems: 'center' },
  username: { flexShrink: 1 },
  side: { alignItems: 'center', justifyContent: 'center', gap: BASE / 2, pointerEvents: 'box-none' },
  picture: { pointerEvents: 'none' },
})
