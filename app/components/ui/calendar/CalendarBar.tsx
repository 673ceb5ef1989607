import { StyleSheet, View } from 'react-native'
import type { DateTime } from '../../../domain/time/dateTime.ts'
import { t } from '../../../i18n/t.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'

interface Props {
  day?: DateTime
  close: () => void
  /** Back to the days. */
  clear: () => void
  /** In place of the day in one line. */
  children?: React.ReactNode
}

/** The top of a calendar: the day that was chosen, and the way back to the others. */
export const CalendarBar = ({ day, close, clear, children }: Props) => (
  <View style={styles.bar}>
    <Tap
      aria-label={t(day ? 'screen:form:Back' : 'screen:form:Close')}
      style={styles.way}
      onPress={day ? clear : close}
    >
      {day ? (
        <Icon family="Entypo" name="chevron-thin-left" size={20} />
      ) : (
        <Icon family="AntDesign" name="close" size={22} />
      )}
    </Tap>
    {(day && children) ?? (
      <AppText role="heading" size={18} muted={!day}>
        {day?.format('ddd DD MMMM') ?? t('screen:calendar:RentalDay')}
      </AppText>
    )}
    {day && (
      <Tap style={styles.link} onPress={clear}>
        <AppText size={14} color={materialTheme.COLORS.INFO} style={styles.underlined}>
          {t('screen:listing:ChangeDayLabel')}
        </AppText>
      </Tap>
    )}
  </View>
)

const size = 52
const styles = StyleSheet.create({
  bar: { minHeight: size, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingRight: BASE },
  way: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  link: { minHeight: 44, paddingHorizontal: BASE / 2, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
})
