import { StyleSheet, View } from 'react-native'
import { AppText } from './text/AppText.tsx'
import { kitColors } from './theme.ts'

export const NewBadge = () => (
  <View style={styles.badge}>
    <AppText bold size={10} color={kitColors.WHITE} allowFontScaling={false} style={styles.text}>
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
    backgroundColor: kitColors.RED,
  },
  text: { lineHeight: 14 },
})
