import { useEffect, useRef } from 'react'
import { Keyboard, type View } from 'react-native'

/** No keyboard stays open for fields that are locked. */
export function useLockedFocus(isLocked: boolean) {
  useEffect(() => {
    if (isLocked) Keyboard.dismiss()
  }, [isLocked])
  return useRef<React.ComponentRef<typeof View>>(null)
}
