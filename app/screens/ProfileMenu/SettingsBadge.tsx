import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

/** A count that wants attention. */
export const SettingsBadge = ({ count }: { count: number }) => (
  <View style={styles.badge}>
    <AppText bold size={10} color={COLORS.WHITE} allowFontScaling={false}>
      {count}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.NEWS,
  },
})
