import { StyleSheet } from 'react-native'
import { useAnnouncement } from './hooks/useAnnouncement.ts'
import { AppText } from './text/AppText.tsx'

/** Heard, not seen: screen readers say the text whenever it changes. */
export const Announcement = ({ text }: { text?: string }) => {
  useAnnouncement(text)
  return (
    <AppText aria-live="polite" style={styles.unseen}>
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({
  // Android's screen reader skips what has no opacity.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
})
