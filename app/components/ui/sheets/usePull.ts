import { useEffect, useMemo, useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import { letGo } from '../../../device/input/grasp'
import { useNativeDriver } from '../../../device/platform'
import { restingPlace } from './restingPlace.ts'

const slack = 10

interface Sheet {
  readonly isOpen: boolean
  /** Always the same function: another one would drop the sheet. */
  readonly close: () => void
  readonly height: number
  /** How much of it is seen at first, if not all: the rest comes up when it is pulled. */
  readonly rest?: number
  /** Whether it is all up, for whoever else brings it there. */
  readonly up?: readonly [isUp: boolean, setIsUp: (isUp: boolean) => void]
}

/** A sheet is pulled up and down by the part that gets the `handlers`. What is `hidden` lies below the screen's end. */
export function usePull({ isOpen, close, height, rest = height, up }: Sheet) {
  const low = Math.max(0, height - rest)
  const [offset] = useState(() => new Animated.Value(low))
  const its = useState(false)
  const [isUp, setIsUp] = up ?? its
  const [motion, setMotion] = useState<'none' | 'pulled' | 'free'>('none')
  const place = isUp ? 0 : low
  const isFree = isOpen && motion !== 'pulled'
  useEffect(() => {
    if (!isFree) return
    const move = Animated.spring(offset, { toValue: place, bounciness: 0, useNativeDriver })
    move.start(({ finished }) => finished && setMotion('none'))
    return () => move.stop()
  }, [offset, place, isFree])

  const handlers = useMemo(() => {
    const end = (dy: number, speed: number) => {
      const next = restingPlace({ at: place + dy, speed, low, height })
      letGo()
      setMotion('free')
      if (next === 'away') close()
      else setIsUp(next === 'up')
    }
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dy) > slack && Math.abs(dy) > 2 * Math.abs(dx),
      onPanResponderGrant: () => setMotion('pulled'),
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, place + dy)),
      onPanResponderRelease: (_, { dy, vy }) => end(dy, vy),
      onPanResponderTerminate: () => end(0, 0),
    })
    return panHandlers
  }, [offset, place, low, height, close, setIsUp])

  return {
    offset,
    handlers,
    isUp,
    hidden: isUp || motion !== 'none' ? 0 : low,
    /** For whoever cannot pull it. */
    toggle() {
      setMotion('free')
      setIsUp(!isUp)
    },
  }
}
