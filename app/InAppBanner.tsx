import { useEffect } from 'react'
import { AccessibilityInfo, StyleSheet } from 'react-native'
import Animated, { SlideInUp, SlideOutUp } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppText } from './components/AppText.tsx'
import { Tap } from './components/Tap.tsx'
import { BASE, kitColors, materialTheme } from './components/theme.ts'

interface Props {
  /** A new object shows the banner anew, also with the same text. */
  notification: { readonly title?: string; readonly body?: string } | null
  onPress: () => void
  onHide: () => void
}

/** A push that came while the app is in use, shown for a moment below the status bar. */
export const InAppBanner = ({ notification, onPress, onHide }: Props) => {
  const { top } = useSafeAreaInsets()

  useEffect(() => {
    if (!notification) return
    // Browsers read out the alert by its role.
    AccessibilityInfo.announceForAccessibility(notification.body ?? '')
    const timer = setTimeout(onHide, 3000)
    return () => clearTimeout(timer)
  }, [notification, onHide])

  if (!notification) return null
  return (
    <Animated.View
      role="alert"
      entering={SlideInUp}
      exiting={SlideOutUp}
      style={[styles.place, { top: top + BASE / 2 }]}
    >
      <Tap style={styles.banner} aria-label={notification.body || notification.title} onPress={onPress}>
        <AppText color={materialTheme.COLORS.TRUE_BLACK} numberOfLines={3}>
          {notification.body ?? ''}
        </AppText>
      </Tap>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', zIndex: 1, left: BASE / 2, right: BASE / 2 },
  banner: {
    minHeight: 3.5 * BASE,
    padding: BASE,
    justifyContent: 'center',
    borderRadius: BASE,
    backgroundColor: kitColors.WHITE,
    boxShadow: '0px 4px 20px rgba(0, 0, 0, 0.25)',
  },
})
