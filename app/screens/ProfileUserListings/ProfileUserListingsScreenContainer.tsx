import { StyleSheet, View } from 'react-native'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import { dateTime } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { useSelector } from '../../store/hooks.ts'
import { UserListings } from '../../components/listings/UserListings.tsx'

/** All plants of a person. */
export const ProfileUserListingsScreenContainer = ({
  route,
}: {
  route: { params?: RootStackParams['ProfileUserListings'] }
}) => {
  const userId = route.params?.userId ?? ''
  return (
    <ScreenFrame back fixed>
      <UserListings key={userId} userId={userId} header={<Owner userId={userId} />} />
    </ScreenFrame>
  )
}

const Owner = ({ userId }: { userId: string }) => {
  const { profilePicture, displayName, createdAt } = useSelector(({ entities }) => entities.users[userId]) ?? {}
  const numberOfItems = useSelector(({ user }) => user.pages[userId]?.numberOfItems)
  return (
    <View style={styles.owner}>
      <UserAvatar size={70} userId={userId} profilePicture={profilePicture} firstName={displayName} />
      <View style={styles.words}>
        <AppText bold h6 role="heading" aria-level={1} color={materialTheme.COLORS.PRIMARY}>
          {numberOfItems !== undefined && t('screen:user:Listings', { numberOfItems })}
        </AppText>
        {createdAt && (
          <AppText muted size={13}>
            {t('screen:user:MemberFrom', { dateResume: dateTime(createdAt).format('MMMM, YYYY') })}
          </AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  owner: { flexDirection: 'row', alignItems: 'center', gap: BASE, padding: BASE },
  words: { flexShrink: 1 },
})
