import { useEffect } from 'react'
import { AccessibilityInfo, StyleSheet } from 'react-native'
import { isAndroid } from '../../device/platform'
import { AppText } from './text/AppText.tsx'

/** Heard, not seen: screen readers say the text whenever it changes. */
export const Announcement = ({ text = '' }: { text?: string }) => {
  useEffect(() => {
    // iPhones know no live regions.
    if (!isAndroid && text) AccessibilityInfo.announceForAccessibility(text)
  }, [text])
  return (
    <AppText aria-live="polite" style={styles.unseen}>
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
})
