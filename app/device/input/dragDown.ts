import { useMemo } from 'react'
import { Animated, PanResponder } from 'react-native'

const slack = 10

/** A sheet is pulled down by the part that gets the `handlers`. */
export const useDragDown = (close: () => void) =>
  useMemo(() => {
    const offset = new Animated.Value(0)
    const stay = () => Animated.spring(offset, { toValue: 0, bounciness: 0, useNativeDriver: true }).start()
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => dy > slack && dy > 2 * Math.abs(dx),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) => (dy > 150 || vy > 0.5 ? close() : stay()),
      onPanResponderTerminate: stay,
    })
    return { offset, handlers: panHandlers }
  }, [close])
