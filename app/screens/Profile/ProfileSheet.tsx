import { StyleSheet, View } from 'react-native'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

/** The top of a profile: a white sheet on the black ground, with the picture half on each. */
export const ProfileSheet = ({ children }: { children: React.ReactNode }) => (
  <View style={styles.ground}>
    {/* A phone pulls the page further down than it goes. */}
    <View style={styles.above} />
    <View style={styles.sheet}>{children}</View>
  </View>
)

/** How far the picture rises above the sheet. */
export const rise = 50

const styles = StyleSheet.create({
  ground: { paddingTop: 112, backgroundColor: COLORS.TRUE_BLACK },
  above: { position: 'absolute', left: 0, right: 0, top: -500, height: 500, backgroundColor: COLORS.TRUE_BLACK },
  sheet: {
    paddingHorizontal: BASE,
    paddingBottom: BASE,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: COLORS.WHITE,
  },
})
