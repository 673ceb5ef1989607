import { StyleSheet } from 'react-native'
import { AppText } from './AppText.tsx'

/** The title of a page that shows none: screen readers find it first, and browsers name the page by it. */
export const UnseenTitle = ({ children }: { children: string }) => (
  <AppText role="heading" aria-level={1} style={styles.unseen}>
    {children}
  </AppText>
)

const styles = StyleSheet.create({
  // Android's screen reader skips what has no opacity.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
})
