import { StyleSheet, View } from 'react-native'
import { reachOf, Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

/** What people write about themselves; on one's own page with the way to change it. */
export const ProfileBio = ({ bio, isCurrentUser }: { bio?: string | null; isCurrentUser: boolean }) => {
  if (!bio && !isCurrentUser) return null
  return (
    <View style={styles.bio}>
      {bio ? <AppText p>{bio}</AppText> : <AppText italic>{t('screen:user:NoBio')}</AppText>}
      {isCurrentUser && (
        <Tap reach={reachOf(20)} style={styles.edit} onPress={() => navigate('UpdateCurrentUserBio')}>
          <AppText underline color={materialTheme.COLORS.PRIMARY}>
            {t(bio ? 'screen:user:EditBio' : 'screen:user:AddBio')}
          </AppText>
        </Tap>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bio: { paddingTop: BASE, gap: BASE / 2 },
  edit: { alignSelf: 'flex-start' },
})
