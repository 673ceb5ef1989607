import { StyleSheet, View, type ViewProps } from 'react-native'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

/** A part of the page, parted from the one above. */
export const Section = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.section, style]} />

const styles = StyleSheet.create({
  section: {
    marginHorizontal: BASE,
    paddingTop: BASE,
    gap: BASE,
    borderTopWidth: 1,
    borderTopColor: materialTheme.COLORS.BORDER_COLOR,
  },
})
