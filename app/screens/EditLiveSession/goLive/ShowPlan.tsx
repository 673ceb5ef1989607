import { StyleSheet, View } from 'react-native'
import { LiveSessionCover } from '../../../components/live/cards/LiveSessionCover.tsx'
import { Icon } from '../../../components/ui/Icon.tsx'
import { Tap } from '../../../components/ui/Tap.tsx'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'
import { formatFullDate } from '../../../domain/time/dateTime.ts'
import { t } from '../../../i18n/t.ts'
import { navigate } from '../../../navigation/service.ts'
import { useSelector } from '../../../store/hooks.ts'
import { selectMyLiveShowValues } from '../../../store/live/showValues.ts'
import { selectMyUser } from '../../../store/users/currentUserSelectors.ts'

const { COLORS } = materialTheme

/** What is planned; a tap leads to the form that changes it. */
export const ShowPlan = ({ liveId }: { liveId: string }) => {
  const { name, date, images } = useSelector(selectMyLiveShowValues(liveId))
  const isClosed = useSelector(({ entities }) => entities.listings[liveId]?.state === 'closed')
  const { profilePicture, displayName } = useSelector(selectMyUser)
  const cover = {
    id: liveId,
    image: images?.[0]?.url,
    authorProfilePicture: profilePicture,
    authorDisplayName: displayName,
  }
  return (
    <Tap style={styles.frame} onPress={() => navigate('ScheduleNewLive', { listingId: liveId })}>
      <View style={styles.cover}>
        <LiveSessionCover show={cover} avatarSize={45} />
      </View>
      <View style={styles.words}>
        <AppText bold numberOfLines={2}>
          {name}
        </AppText>
        <View style={styles.line}>
          <Icon family="Feather" name="calendar" size={14} color={COLORS.PRIMARY} />
          <AppText size={12} style={styles.date}>
            {formatFullDate(date)}
          </AppText>
        </View>
        <View style={styles.line}>
          {isClosed && (
            <AppText bold size={12} color={COLORS.ERROR}>
              {t('screen:live:ShowIsClosed')}
            </AppText>
          )}
          <AppText size={12} color={COLORS.PRIMARY} style={styles.edit}>
            {t('screen:form:Edit')}
          </AppText>
        </View>
      </View>
    </Tap>
  )
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    flexDirection: 'row',
    gap: BASE / 2,
    padding: BASE / 2,
    borderRadius: 9,
    backgroundColor: COLORS.GREY_LIGHT,
  },
  cover: { width: 60, height: 80, overflow: 'hidden', borderRadius: 9 },
  words: { flex: 1, gap: 4, justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  date: { flex: 1 },
  edit: { marginLeft: 'auto', textDecorationLine: 'underline' },
})
