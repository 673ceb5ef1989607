import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'

let stopLast: (() => void) | undefined

/** Two players never play at once: whoever starts one ends the other. */
export function useOnlyPlaying() {
  const [isPlaying, setIsPlaying] = useState(false)
  const [stop] = useState(() => () => {
    setIsPlaying(false)
    if (stopLast === stop) stopLast = undefined
  })
  const play = () => {
    if (stopLast !== stop) stopLast?.()
    stopLast = stop
    setIsPlaying(true)
  }
  // A link or a notification may open another screen: that would come up beneath.
  useFocusEffect(useCallback(() => stop, [stop]))
  return { isPlaying, play, stop }
}
