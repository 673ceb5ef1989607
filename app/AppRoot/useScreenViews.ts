import { useEffect } from 'react'
import { logScreenView } from '../device/monitoring/analytics'
import { navigationRef } from '../navigation/service.ts'

/** Logs each screen that takes another's place; the one that the app starts with is no view. */
export function useScreenViews() {
  useEffect(() => {
    let last: string | undefined
    const follow = (log: (name: string) => void) => () => {
      const name = navigationRef.getCurrentRoute()?.name
      if (name && name !== last) log(name)
      last = name
    }
    const stops = [
      navigationRef.addListener(
        'ready',
        follow(() => {}),
      ),
      navigationRef.addListener('state', follow(logScreenView)),
    ]
    return () => stops.forEach(stop => stop())
  }, [])
}
