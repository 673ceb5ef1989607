import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  count: number
  place: number
  goTo: (place: number) => void
}

/** Where one is among the cards; a tap leads to another. */
export const HeroDots = ({ count, place, goTo }: Props) => (
  <View style={styles.dots}>
    {count > 1 &&
      Array.from({ length: count }, (_, index) => (
        <Tap
          key={index}
          aria-label={t('screen:live:ShowOf', { place: index + 1, total: count })}
          aria-current={index === place}
          style={styles.place}
          onPress={() => goTo(index)}
        >
          <View style={[styles.dot, index === place && styles.current]} />
        </Tap>
      ))}
  </View>
)

export const dotsHeight = 44
const styles = StyleSheet.create({
  dots: { height: dotsHeight, flexDirection: 'row', justifyContent: 'center' },
  // There can be a dozen of them.
  place: { flexShrink: 1, width: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.SECONDARY },
  current: { width: 18, backgroundColor: COLORS.PRIMARY },
})
