import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native'
import { useNativeDriver } from '../../../device/platform'
import { materialTheme } from '../theme.ts'

export type LoadStep = 'start' | 'progress' | 'end'
const goals: Record<LoadStep, number> = { start: 0.2, progress: 0.5, end: 2 }

/** How far a page has come in: a band that grows from the left and fades once all is there. */
export const LoadBand = ({ step }: { step?: LoadStep }) => {
  const [value] = useState(() => new Animated.Value(0))
  const { width } = useWindowDimensions()

  useEffect(() => {
    if (!step) return
    const move = Animated.timing(value, { toValue: goals[step], duration: 200, easing: Easing.ease, useNativeDriver })
    move.start(({ finished }) => {
      if (finished && step === 'end') value.setValue(0)
    })
    return move.stop
  }, [step, value])

  const translateX = value.interpolate({
    inputRange: [0, 0.2, 0.5, 1, 2],
    outputRange: [-width, 80 - width, 220 - width, 0, 0],
  })
  const opacity = value.interpolate({ inputRange: [0, 0.1, 1, 2], outputRange: [0, 1, 1, 0] })
  return <Animated.View style={[styles.band, { opacity, transform: [{ translateX }] }]} />
}

const styles = StyleSheet.create({
  band: { position: 'absolute', inset: 0, backgroundColor: materialTheme.COLORS.GREY_LIGHT },
})
