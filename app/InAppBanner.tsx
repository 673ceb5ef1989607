import { useEffect, useState } from 'react'
import { AccessibilityInfo, Animated, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Tap } from './components/ui/Tap.tsx'
import { AppText } from './components/ui/text/AppText.tsx'
import { BASE, materialTheme } from './components/ui/theme.ts'
import { OnTop } from './device/appearance/OnTop'
import { useLessMotion } from './device/appearance/useLessMotion'
import { useNativeDriver } from './device/platform'

const { COLORS } = materialTheme

interface Props {
  /** A new object shows the banner anew, also with the same text. */
  notification: { readonly title?: string; readonly body?: string } | null
  onPress: () => void
  onHide: () => void
}

/** A push that came while the app is in use, shown for a moment below the status bar. */
export const InAppBanner = ({ notification, onPress, onHide }: Props) => {
  const { top } = useSafeAreaInsets()
  const [shown] = useState(() => new Animated.Value(0))
  const duration = useLessMotion() ? 0 : 250
  const text = notification?.body || notification?.title || ''

  useEffect(() => {
    if (!notification) return
    const slide = (toValue: 0 | 1) => Animated.timing(shown, { toValue, duration, useNativeDriver })
    shown.setValue(0)
    slide(1).start()
    // Browsers read out the alert by its role.
    AccessibilityInfo.announceForAccessibility(text)
    const timer = setTimeout(() => slide(0).start(({ finished }) => finished && onHide()), 3000)
    return () => clearTimeout(timer)
  }, [notification, text, onHide, shown, duration])

  if (!notification) return null
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-10 * BASE, 0] })
  return (
    <OnTop>
      <Animated.View
        role="alert"
        aria-live="polite"
        style={[styles.place, { top: top + BASE / 2, transform: [{ translateY }] }]}
      >
        <Tap style={styles.banner} onPress={onPress}>
          <AppText color={COLORS.TRUE_BLACK} numberOfLines={3}>
            {text}
          </AppText>
        </Tap>
      </Animated.View>
    </OnTop>
  )
}

const styles = StyleSheet.create({
  // Above the browser's sheets.
  place: { position: 'absolute', zIndex: 10_000, left: BASE / 2, right: BASE / 2 },
  banner: {
    minHeight: 3.5 * BASE,
    padding: BASE,
    justifyContent: 'center',
    borderRadius: BASE,
    backgroundColor: COLORS.WHITE,
    boxShadow: `0px 4px 20px ${COLORS.SHADOW}`,
  },
})
