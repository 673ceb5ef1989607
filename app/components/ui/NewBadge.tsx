import { StyleSheet, View } from 'react-native'
import { AppText } from './text/AppText.tsx'
import { materialTheme } from './theme.ts'

const { COLORS } = materialTheme

export const NewBadge = () => (
  <View style={styles.badge}>
    <AppText bold size={10} color={COLORS.WHITE} allowFontScaling={false} style={styles.text}>
      NEW
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    maxHeight: 18,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: COLORS.NEWS,
  },
  text: { lineHeight: 14 },
})
