import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState, useSyncExternalStore } from 'react'

let stopLast: (() => void) | undefined
const listeners = new Set<() => void>()

function pass(stop?: () => void) {
  stopLast = stop
  for (const tell of listeners) tell()
}

/** Two players never play at once: whoever starts one ends the other. */
export function useOnlyPlaying() {
  const [isPlaying, setIsPlaying] = useState(false)
  const [stop] = useState(() => () => {
    setIsPlaying(false)
    if (stopLast === stop) pass()
  })
  const play = () => {
    if (stopLast !== stop) stopLast?.()
    pass(stop)
    setIsPlaying(true)
  }
  // A link or a notification may open another screen: that would come up beneath.
  useFocusEffect(useCallback(() => stop, [stop]))
  return { isPlaying, play, stop }
}

const subscribe = (tell: () => void) => {
  listeners.add(tell)
  return () => void listeners.delete(tell)
}

/** A list as it is, but for the time in which a film fills the screen: that ends with the card that plays it. */
export function useStillUnderFilm<List>(list: List) {
  const isCovered = useSyncExternalStore(subscribe, () => stopLast !== undefined)
  const [seen, setSeen] = useState(list)
  if (!isCovered && seen !== list) setSeen(list)
  return isCovered ? seen : list
}
