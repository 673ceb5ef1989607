import { type ParamListBase, useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useEffect, useState } from 'react'
import { useLessMotion } from '../device/useLessMotion.ts'

/** Longer than any screen slides: one that was fetched late misses the end of it. */
const patience = 1000

type Navigation = StackNavigationProp<ParamListBase>

/** False while a screen slides into its place: heavy parts that nobody sees yet would make it stutter. */
export function useHasArrived() {
  const navigation = useNavigation<Navigation>()
  const isStill = useLessMotion()
  const [hasArrived, setHasArrived] = useState(false)
  useEffect(() => {
    const arrive = () => setHasArrived(true)
    const timer = setTimeout(arrive, patience)
    // The first screen of a stack stands still within it: the stack itself is what moves.
    const stop = (navigation.getParent<Navigation>() ?? navigation).addListener('transitionEnd', arrive)
    return () => {
      clearTimeout(timer)
      stop()
    }
  }, [navigation])
  return hasArrived || isStill
}
