import { StyleSheet, View } from 'react-native'
import { AppText } from '../../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../../components/ui/theme.ts'

export const Colours = () => (
  <View style={styles.colours}>
    {Object.entries(materialTheme.COLORS).map(([name, color]) => (
      <View key={name} style={styles.colour}>
        <View style={[styles.patch, { backgroundColor: color }]} />
        <AppText size={10} numberOfLines={1}>
          {name}
        </AppText>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  colours: { flexDirection: 'row', flexWrap: 'wrap', gap: BASE / 2, paddingTop: BASE / 2 },
  colour: { width: 112, gap: 2 },
  patch: { height: 40, borderRadius: 8, borderWidth: 1, borderColor: materialTheme.COLORS.BORDER_COLOR },
})
