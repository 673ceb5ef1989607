import { StyleSheet, View } from 'react-native'
import { calendarForm } from '../../../domain/time/calendarForm.ts'
import { t } from '../../../i18n/t.ts'
import type { LiveShow } from '../../../store/live/shows.ts'
import { useClock } from '../../ui/hooks/useClock.ts'
import { MaterialIcon } from '../../ui/MaterialIcon.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { materialTheme } from '../../ui/theme.ts'

const { DARK_VEIL, ERROR, PALE, WHITE } = materialTheme.COLORS

/** That a show is on air. */
export const LiveBadge = ({ size = 10 }: { size?: number }) => (
  <View style={styles.live}>
    <AppText bold size={size} color={WHITE}>
      LIVE
    </AppText>
  </View>
)

/** How many watch; nothing while nobody does. */
export const AudienceChip = ({ audience }: Pick<LiveShow, 'audience'>) =>
  audience ? (
    <View style={styles.chip}>
      <MaterialIcon name="account-group" size={13} color={PALE} />
      <AppText bold size={10} color={PALE}>
        {audience}
      </AppText>
    </View>
  ) : null

/** When it begins, by the user's own clock: "Tomorrow at 8:00 PM". */
export const useShowDate = (liveDate?: string) => useClock(now => calendarForm(liveDate, now))

/** The same on a picture, or that the show is closed. */
export const DateChip = ({ liveDate, isClosed = false }: Partial<Pick<LiveShow, 'liveDate' | 'isClosed'>>) => {
  const date = useShowDate(liveDate)
  if (!isClosed && !date) return null
  return (
    <View style={[styles.chip, isClosed && styles.closed]}>
      <AppText bold={isClosed} size={10} numberOfLines={2} color={WHITE}>
        {isClosed ? t('screen:live:ShowIsClosed') : date}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  live: { paddingHorizontal: 6, borderWidth: 2, borderColor: WHITE, borderRadius: 5, backgroundColor: ERROR },
  chip: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: 4,
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: 5,
    backgroundColor: DARK_VEIL,
  },
  closed: { backgroundColor: ERROR },
})
