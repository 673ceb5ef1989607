import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Whether somebody listens to the phone in place of looking at it. */
export function useScreenReader() {
  const [isOn, setIsOn] = useState(false)
  useEffect(() => {
    const changes = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn)
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn)
    return () => changes.remove()
  }, [])
  return isOn
}
