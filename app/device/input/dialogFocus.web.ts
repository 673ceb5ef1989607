import { useEffect, useRef } from 'react'
import type { View } from 'react-native'

/**
 * Screen readers and the keyboard begin at a dialog once it is there, unless it has put them into a field. The same goes
 * for what takes the place of the control that was pressed, or comes to lie over it.
 */
export function useDialogFocus(isThere = true) {
  const dialog = useRef<React.ComponentRef<typeof View>>(null)
  // What it covers notes before who was where.
  useEffect(() => {
    const holder = dialog.current as unknown as HTMLElement | null
    if (!isThere || !holder || holder.contains(document.activeElement)) return
    holder.tabIndex = -1
    holder.style.outline = 'none'
    holder.focus({ preventScroll: true })
  }, [isThere])
  return dialog
}
