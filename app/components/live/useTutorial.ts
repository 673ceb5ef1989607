import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { showPushTutorial } from '../../device/notifications/push'
import { isAndroid } from '../../device/platform'

/** The screen is to be seen first. */
const pause = 1000

/** Has the push service explain a screen to whoever is new there; it has such pages for iPhones. */
export const useTutorial = (name: string, isDue = true) =>
  useFocusEffect(
    useCallback(() => {
      if (isAndroid || !isDue) return
      const timer = setTimeout(() => showPushTutorial(name), pause)
      return () => clearTimeout(timer)
    }, [name, isDue]),
  )
