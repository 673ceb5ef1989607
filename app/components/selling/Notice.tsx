import { StyleSheet } from 'react-native'
import { AppText, type AppTextProps } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

/** What a seller should know of the fields above it. */
export const Notice = (props: AppTextProps) => <AppText size={12} {...props} style={[styles.notice, props.style]} />

const styles = StyleSheet.create({
  notice: {
    // Close to what it speaks of.
    marginTop: -BASE / 2,
    marginBottom: BASE,
    padding: BASE / 2,
    borderLeftWidth: 4,
    borderLeftColor: materialTheme.COLORS.PRIMARY,
    backgroundColor: materialTheme.COLORS.GREY_LIGHT,
  },
})
