import { useEffect, useRef } from 'react'
import type { View } from 'react-native'

/** Screen readers and the keyboard begin at a dialog once it is there, unless it has put them into a field. */
export function useDialogFocus() {
  const dialog = useRef<React.ComponentRef<typeof View>>(null)
  // What it covers notes before who was where.
  useEffect(() => {
    const holder = dialog.current as unknown as HTMLElement | null
    if (!holder || holder.contains(document.activeElement)) return
    holder.tabIndex = -1
    holder.style.outline = 'none'
    holder.focus({ preventScroll: true })
  }, [])
  return dialog
}
