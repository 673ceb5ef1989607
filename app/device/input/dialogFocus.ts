import { useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { leadTo } from './leadTo'

/** Screen readers go to a system's dialog by themselves, and have to be led to one that lies in the screen. */
export function useDialogFocus(isThere = true) {
  const dialog = useRef<React.ComponentRef<typeof View>>(null)
  useEffect(() => {
    if (isThere && dialog.current) leadTo(dialog.current)
  }, [isThere])
  return dialog
}
