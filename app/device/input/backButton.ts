import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { BackHandler } from 'react-native'

/** The navigators listen to a phone's back button themselves. */
export const takeBackButton = (_screensBehind: () => number, _goBack: () => void) => ({ follow() {}, release() {} })

/** So do a phone's own dialogs. */
export const useBackToClose = (_isOpen: boolean, _close: () => void) => undefined

/** The same for what lies open within a screen, which no navigator knows: what opened last closes first. */
export function useBackWithin(isOpen: boolean, close: () => void) {
  const isFocused = useIsFocused()
  const onBack = useEffectEvent(close)
  useEffect(() => {
    if (!isOpen || !isFocused) return
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      onBack()
      return true
    })
    return () => listener.remove()
  }, [isOpen, isFocused])
}
