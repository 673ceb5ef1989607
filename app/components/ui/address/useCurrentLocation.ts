import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { getCurrentLocation } from '../../../device/maps/maps'
import type { Place } from '../../../domain/place.ts'

/** Where one is, looked up whenever the screen comes into view. What cannot be found out stays as it was. */
export function useCurrentLocation(isNeeded: boolean) {
  const [here, setHere] = useState<Place>()
  useFocusEffect(
    useCallback(() => {
      if (!isNeeded) return
      getCurrentLocation().then(
        place => place && setHere(place),
        () => {},
      )
    }, [isNeeded]),
  )
  return here
}
