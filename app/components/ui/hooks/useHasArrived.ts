import { type ParamListBase, useNavigation, useRoute } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useEffect, useState } from 'react'
import { useLessMotion } from '../../../device/appearance/useLessMotion'

/** Longer than any screen slides: one that was fetched late misses the end of it. */
const patience = 1000

type Navigation = StackNavigationProp<ParamListBase>

/** False while a screen slides into its place: heavy parts that nobody sees yet would make it stutter. */
export function useHasArrived() {
  const navigation = useNavigation<Navigation>()
  const { key } = useRoute()
  const isStill = useLessMotion()
  const [hasArrived, setHasArrived] = useState(false)
  useEffect(() => {
    const arrive = () => setHasArrived(true)
    const timer = setTimeout(arrive, patience)
    // The first screen of a stack stands still within it: the stack itself is what moves.
    const isFirst = navigation.getState().routes[0]?.key === key
    const moving = (isFirst && navigation.getParent<Navigation>()) || navigation
    const stop = moving.addListener('transitionEnd', arrive)
    return () => {
      clearTimeout(timer)
      stop()
    }
  }, [key, navigation])
  return hasArrived || isStill
}
