import { StyleSheet, View } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { SettingsBadge } from './SettingsBadge.tsx'

export interface MenuRowLook {
  readonly title: string
  readonly icon: React.ReactNode
  readonly isBold?: boolean
  readonly color?: string
  /** How much waits there. */
  readonly badge?: number
}
interface Props extends MenuRowLook {
  role?: 'button' | 'link'
  onPress: () => void
}

export const MenuRow = ({ title, icon, isBold, color, badge = 0, role = 'button', onPress }: Props) => (
  <Tap
    role={role}
    aria-label={badge > 0 ? `${title}, ${badge}` : title}
    style={styles.row}
    pressedStyle={styles.pressed}
    onPress={onPress}
  >
    <AppText size={18} bold={isBold} color={color} style={styles.title}>
      {title}
    </AppText>
    {badge > 0 && <SettingsBadge count={badge} />}
    <View style={styles.icon}>{icon}</View>
  </Tap>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 4,
    gap: BASE / 2,
    flexDirection: 'row',
    alignItems: 'center',
  },
  pressed: { backgroundColor: materialTheme.COLORS.SECONDARY_EXTRA_LIGHT },
  title: { flexShrink: 1 },
  icon: { minWidth: 24, marginLeft: 'auto', alignItems: 'center' },
})
