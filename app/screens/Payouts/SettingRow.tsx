import { StyleSheet, View } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

interface Props {
  title: string
  icon: React.ReactNode
  onPress: () => void
}

export const SettingRow = ({ title, icon, onPress }: Props) => (
  <Tap aria-label={title} onPress={onPress} style={styles.row} pressedStyle={styles.pressed}>
    <View style={styles.icon}>{icon}</View>
    <AppText p style={styles.title}>
      {title}
    </AppText>
    <Icon family="Feather" name="chevron-right" size={22} />
  </Tap>
)

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: BASE },
  pressed: { backgroundColor: materialTheme.COLORS.SECONDARY_EXTRA_LIGHT },
  icon: { width: 28, alignItems: 'center' },
  title: { flex: 1 },
})
