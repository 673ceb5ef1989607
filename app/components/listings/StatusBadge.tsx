import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '../ui/Icon.tsx'
import { SoldLeaf } from '../ui/pictures/SoldLeaf.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  icon: 'clock' | 'truck' | 'globe' | 'sold'
  text: string
  color?: string
  style?: ViewStyle
}

/** Tells over a photo how things stand with the plant. */
export const StatusBadge = ({ icon, text, color = COLORS.TRUE_BLACK, style }: Props) => (
  <View style={[styles.badge, style]}>
    {icon === 'sold' ? (
      <SoldLeaf size={14} color={color} />
    ) : (
      <Icon family="Feather" name={icon} size={14} color={color} />
    )}
    <AppText bold size={10} color={color} numberOfLines={1}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    margin: 3,
    marginLeft: 0,
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: COLORS.WHITE,
  },
})
