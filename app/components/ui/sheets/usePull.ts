import { useMemo } from 'react'
import { Animated, PanResponder } from 'react-native'
import { useNativeDriver } from '../../../device/platform'

const slack = 10
const quick = 0.5

/** A sheet that rests `low` points further down than it can go is pulled up and down by the part with the `handlers`. */
export const usePull = (low: number, close: () => void) =>
  useMemo(() => {
    const offset = new Animated.Value(low)
    let at = low
    const settle = (toValue: number) => {
      at = toValue
      Animated.spring(offset, { toValue, bounciness: 0, useNativeDriver }).start()
    }
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dy) > slack && Math.abs(dy) > 2 * Math.abs(dx),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, at + dy)),
      onPanResponderRelease: (_, { dy, vy }) => {
        if (dy < -low / 2 || vy < -quick) return settle(0)
        if (dy <= 150 && vy <= quick) return settle(at)
        if (at === low) close()
        else settle(low)
      },
      onPanResponderTerminate: () => settle(at),
    })
    return { offset, handlers: panHandlers }
  }, [low, close])
