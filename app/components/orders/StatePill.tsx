import { StyleSheet, View } from 'react-native'
import type { OrderStateProps } from '../../domain/orders/orderState.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

/** How a purchase stands, in a word. */
export const StatePill = ({ color, text }: Pick<OrderStateProps, 'color'> & { text: string }) => (
  <View style={[styles.pill, { backgroundColor: COLORS[color] }]}>
    <AppText size={12} color={COLORS.WHITE} numberOfLines={1}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: BASE / 2,
    paddingVertical: 1,
    borderRadius: BASE,
  },
})
