import { StyleSheet } from 'react-native'
import { AppText } from '../text/AppText.tsx'
import { BASE } from '../theme.ts'

/** What the rows below have in common. */
export const ListHeading = ({ children }: { children: string }) => (
  <AppText bold muted role="heading" size={12} style={styles.heading}>
    {children}
  </AppText>
)

const styles = StyleSheet.create({
  heading: { marginHorizontal: BASE, paddingTop: BASE * 1.25, paddingBottom: BASE / 4, letterSpacing: 0.5 },
})
