import { useNavigation } from '@react-navigation/native'
import { useCardAnimation } from '@react-navigation/stack'
import { useCallback } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BASE, materialTheme } from '../components/ui/theme.ts'
import { useDrag } from '../device/input/layers'
import { BelowTop } from './BelowTop.tsx'

const { COLORS } = materialTheme

interface Props {
  from: 'below' | 'right'
  children: React.ReactNode
}

/** A sheet, or a side screen: it slides over the screen it came from, which stays in sight under a shade. */
export const Surface = ({ from, children }: Props) => {
  const { current, layouts } = useCardAnimation()
  const { top } = useSafeAreaInsets()
  const navigation = useNavigation()
  const close = useCallback(() => navigation.goBack(), [navigation])
  const isSheet = from === 'below'
  const { offset, handlers, grasp } = useDrag(isSheet ? 'y' : 'x', close)

  const size = Math.max(1, isSheet ? layouts.screen.height : layouts.screen.width)
  const away = Animated.add(current.progress.interpolate({ inputRange: [0, 1], outputRange: [size, 0] }), offset)
  const shade = away.interpolate({ inputRange: [0, size], outputRange: [0.5, 0], extrapolate: 'clamp' })

  return (
    <View style={styles.fill}>
      <Animated.View style={[styles.shade, { opacity: shade }]}>
        {/* For fingers only: others have the screen's own button and the back button. */}
        <Pressable aria-hidden tabIndex={-1} style={styles.fill} onPress={close} />
      </Animated.View>
      <Animated.View
        {...handlers}
        style={[
          styles.surface,
          grasp,
          isSheet && [styles.sheet, { marginTop: top + 2.5 * BASE }],
          { transform: [isSheet ? { translateY: away } : { translateX: away }] },
        ]}
      >
        {isSheet ? <BelowTop>{children}</BelowTop> : children}
        {isSheet && <View style={styles.grip} />}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { position: 'absolute', inset: 0, backgroundColor: COLORS.TRUE_BLACK },
  surface: { flex: 1, backgroundColor: COLORS.WHITE },
  sheet: { borderTopLeftRadius: BASE, borderTopRightRadius: BASE, overflow: 'hidden' },
  grip: {
    position: 'absolute',
    top: BASE / 2,
    alignSelf: 'center',
    width: 36,
    height: 5,
    borderRadius: 3,
    backgroundColor: COLORS.DEFAULT,
    pointerEvents: 'none',
  },
})
