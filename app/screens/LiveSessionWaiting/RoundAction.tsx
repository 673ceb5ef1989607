import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import type { IconSource } from '../../components/ui/iconFamilies.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

const { BLACK, TRUE_BLACK, WHITE } = materialTheme.COLORS

interface Props {
  title: string
  icon: IconSource
  isBusy?: boolean
  onPress: () => void
}

/** One thing to do, as a dark circle above its name. */
export const RoundAction = ({ title, icon, isBusy = false, onPress }: Props) => (
  <Tap aria-label={title} aria-busy={isBusy} style={styles.action} onPress={isBusy ? undefined : onPress}>
    <View style={styles.circle}>
      {isBusy ? <ActivityIndicator color={WHITE} /> : <Icon {...icon} size={28} color={WHITE} />}
    </View>
    <AppText size={16} color={TRUE_BLACK}>
      {title}
    </AppText>
  </Tap>
)

const size = 60
const styles = StyleSheet.create({
  action: { minWidth: 80, alignItems: 'center', gap: 4 },
  circle: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: BLACK,
  },
})
