import { useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import { useSteady } from '../../../../components/ui/hooks/useSteady.ts'
import { letGo } from '../../../../device/input/grasp'
import { useNativeDriver } from '../../../../device/platform'

/** So much of the way is enough. */
const threshold = 0.7
/** A finger that moves less has only pressed. */
const slack = 4

interface Slide {
  /** How far it can be pulled, in points. */
  readonly travel: number
  readonly onSlideStart: () => void
  readonly onSlideEnd: () => void
  /** Pulled far enough when the finger let go. */
  readonly onReachedToEnd: () => void
  /** Pressed where it lies. */
  readonly onPress: () => void
}

/** What gets the `handlers` is pulled to the right, and comes back by itself; nothing else takes it from the finger. */
export function useSlide({ travel, onSlideStart, onSlideEnd, onReachedToEnd, onPress }: Slide) {
  const [offset] = useState(() => new Animated.Value(0))
  const along = (dx: number) => Math.min(Math.max(0, dx), travel)

  const start = useSteady(onSlideStart)
  const move = useSteady((dx: number) => offset.setValue(along(dx)))
  const end = useSteady((dx: number, isMeant: boolean) => {
    letGo()
    const isDone = isMeant && travel > 0 && along(dx) >= travel * threshold
    if (isDone) onReachedToEnd()
    else if (isMeant && Math.abs(dx) < slack) onPress()
    onSlideEnd()
    const on = Animated.timing(offset, { toValue: travel, duration: 80, useNativeDriver })
    const back = Animated.spring(offset, { toValue: 0, damping: 20, stiffness: 100, useNativeDriver })
    Animated.sequence(isDone ? [on, back] : [back]).start()
  })
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponderCapture: () => true,
      onPanResponderGrant: start,
      onPanResponderMove: (_, { dx }) => move(dx),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dx }) => end(dx, true),
      onPanResponderTerminate: () => end(0, false),
    }),
  )
  return { offset, handlers: panHandlers }
}
