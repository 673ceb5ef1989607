import { StyleSheet, View } from 'react-native'
import { getTimeLeft } from '../../domain/time/timeLeft.ts'
import { t } from '../../i18n/t.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { HIGHLIGHT, TRUE_BLACK } = materialTheme.COLORS

interface UnitProps {
  /** Epoch milliseconds. */
  end: number
  unit: keyof ReturnType<typeof getTimeLeft>
}

const Unit = ({ end, unit }: UnitProps) => {
  const count = useClock(now => getTimeLeft(end, now)[unit])
  if (unit === 'days' && !count) return null
  return (
    <View style={styles.unit}>
      <AppText bold size={18} color={TRUE_BLACK} style={styles.count}>
        {count}
      </AppText>
      <AppText semiBold size={12} color={TRUE_BLACK}>
        {t(`screen:listing:${unit}UnitFull`, { count }).toUpperCase()}
      </AppText>
    </View>
  )
}

interface Props extends Pick<UnitProps, 'end'> {
  units?: readonly UnitProps['unit'][]
}

/** The time left until something, each unit above its name on a slanted band; days only where there are any. */
export const UnitCountdown = ({ end, units = ['days', 'hours', 'minutes', 'seconds'] }: Props) => (
  <View role="timer" style={styles.row}>
    <View style={styles.band} />
    {units.map(unit => (
      <Unit key={unit} end={end} unit={unit} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center', gap: BASE / 2, paddingHorizontal: BASE / 2, paddingVertical: 10 },
  band: {
    position: 'absolute',
    insetInline: 0,
    top: '10%',
    height: '80%',
    backgroundColor: HIGHLIGHT,
    transform: [{ rotate: '-2deg' }],
  },
  unit: { minWidth: 64, alignItems: 'center' },
  count: { fontVariant: ['tabular-nums'] },
})
