import { StyleSheet, View } from 'react-native'
import { Icon } from '../../../components/ui/Icon.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { UserAvatar } from '../../../components/ui/UserAvatar.tsx'
import { FollowUserButton } from '../../../components/users/FollowUserButton.tsx'
import { VerifiedBadge } from '../../../components/users/VerifiedBadge.tsx'
import { dateTime } from '../../../domain/time/dateTime.ts'
import { t } from '../../../i18n/t.ts'
import type { usePersonInMenu } from './usePersonInMenu.ts'

const { HIGHLIGHT, PALE, WHITE } = materialTheme.COLORS

interface Props {
  person: ReturnType<typeof usePersonInMenu>
  canFollow: boolean
}

/** Who the menu is about. */
export const PersonHeader = ({ person, canFollow }: Props) => {
  const { userId, username, picture, isVerified, averageRating, createdAt } = person
  return (
    <View style={styles.person}>
      <UserAvatar size="large" userId={userId} profilePicture={picture} firstName={username} isVerified={isVerified} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <AppText bold role="heading" size={14} color={WHITE} numberOfLines={1} style={styles.name}>
            {username}
          </AppText>
          {isVerified && <VerifiedBadge />}
        </View>
        {averageRating && (
          <View style={styles.line}>
            <Icon family="FontAwesome" name="star" size={14} color={HIGHLIGHT} />
            <AppText semiBold size={12} color={WHITE}>{`${averageRating}/5.0`}</AppText>
          </View>
        )}
        {createdAt && (
          <AppText size={12} color={PALE}>
            {t('screen:user:MemberFrom', { dateResume: dateTime(createdAt).format('MMMM, YYYY') })}
          </AppText>
        )}
      </View>
      {canFollow && <FollowUserButton isExtraLight userId={userId} />}
    </View>
  )
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: BASE, paddingBottom: BASE / 2 },
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
})
