import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { useLessMotion } from '../../../device/appearance/useLessMotion'
import { useNativeDriver } from '../../../device/platform'
import { AppText, type AppTextProps } from '../../ui/text/AppText.tsx'
import { VideoText } from '../VideoText.tsx'

interface Props extends Omit<AppTextProps, 'children'> {
  /** It stands on a ground of its own, not on the picture. */
  noStrokedText?: boolean
  children?: string
}

/** Grows for a moment when it comes, and whenever it says something else. */
export const PulsingText = ({ noStrokedText = false, ...text }: Props) => {
  const Words = noStrokedText ? AppText : VideoText
  return (
    <GrownOnce key={text.children}>
      <Words semiBold size={18} {...text} />
    </GrownOnce>
  )
}

const GrownOnce = ({ children }: { children: React.ReactNode }) => {
  const [scale] = useState(() => new Animated.Value(1))
  const isStill = useLessMotion()
  useEffect(() => {
    if (isStill) return
    const grow = (toValue: number) => Animated.timing(scale, { toValue, duration: 500, useNativeDriver })
    const pulse = Animated.sequence([grow(1.2), grow(1)])
    pulse.start()
    return () => pulse.stop()
  }, [scale, isStill])
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
}
