import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { ShowHour, ShowSpan } from '../../domain/live/showHours.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  hours: readonly ShowHour[]
  span?: ShowSpan
  choose: (hour: number) => void
}

/** Hours in rows; those of prime time are green, and those of the show filled. */
export const HourGrid = ({ hours, span, choose }: Props) => (
  <View style={styles.grid}>
    {hours.map(({ hour, label, name, isPrimeTime }) => {
      const isChosen = span !== undefined && hour >= span.start && hour <= (span.end ?? span.start)
      return (
        <View key={hour} style={styles.cell}>
          <Tap
            aria-label={isPrimeTime ? t('screen:live:PrimetimeHour', { time: name }) : name}
            aria-pressed={isChosen}
            style={[styles.hour, isPrimeTime && styles.prime, isChosen && styles.chosen]}
            onPress={() => choose(hour)}
          >
            <AppText bold size={13} color={isChosen ? COLORS.WHITE : COLORS.PRIMARY}>
              {label}
            </AppText>
          </Tap>
        </View>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '20%', padding: 4 },
  hour: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 22,
    borderColor: COLORS.PRIMARY_LIGHT,
  },
  prime: { backgroundColor: COLORS.SECONDARY },
  chosen: { backgroundColor: COLORS.PRIMARY },
})
