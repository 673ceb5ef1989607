import { type NavigationAction, NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useRef } from 'react'

interface Overlay {
  readonly isOpen: boolean
  /** Until nothing of it is left. */
  readonly isThere: boolean
  /** Another one lies on it. */
  readonly isCovered: boolean
  readonly close: () => void
}

/** A link or a notification may open another screen: that would come up beneath. */
export function useCloseOnLeave({ isOpen, isThere, isCovered, close }: Overlay) {
  const navigation = use(NavigationContext)
  const leave = useEffectEvent(() => close())
  useEffect(() => (isOpen ? navigation?.addListener('blur', () => leave()) : undefined), [isOpen, navigation])

  // An iPhone takes nothing away from beneath: the screen of several goes once they have.
  const next = useRef<NavigationAction>(undefined)
  useEffect(() => {
    if (!isCovered) return
    return navigation?.addListener('beforeRemove', event => {
      if (event.defaultPrevented) return
      event.preventDefault()
      next.current = event.data.action
      leave()
    })
  }, [isCovered, navigation])
  useEffect(() => {
    if (isThere || !next.current) return
    navigation?.dispatch(next.current)
    next.current = undefined
  }, [isThere, navigation])
}
