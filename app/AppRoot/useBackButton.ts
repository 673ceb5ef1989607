import { useEffect } from 'react'
import { takeBackButton } from '../device/input/backButton'
import { goBackNavigation, navigationRef, screensBehind } from '../navigation/service.ts'

/** Going back leads through the app's own screens before it leaves the app. */
export function useBackButton() {
  useEffect(() => {
    const { follow, release } = takeBackButton(screensBehind, goBackNavigation)
    const stop = navigationRef.addListener('state', follow)
    return () => {
      stop()
      release()
    }
  }, [])
}
