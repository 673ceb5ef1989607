import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'
import { onceUncovered } from '../../../device/presented'

interface Overlay {
  readonly isOpen: boolean
  /** Another one lies on it. */
  readonly isCovered: boolean
  readonly close: () => void
}

/** A link or a notification may open another screen: that would come up beneath. */
export function useCloseOnLeave({ isOpen, isCovered, close }: Overlay) {
  const navigation = use(NavigationContext)
  const leave = useEffectEvent(() => close())
  useEffect(() => (isOpen ? navigation?.addListener('blur', () => leave()) : undefined), [isOpen, navigation])

  // An iPhone takes nothing away from beneath: the screen of several goes once they have.
  useEffect(() => {
    if (!isCovered) return
    return navigation?.addListener('beforeRemove', event => {
      leave()
      // A form asks first whether somebody wants to leave it.
      if (event.defaultPrevented) return
      event.preventDefault()
      onceUncovered(() => navigation.dispatch(event.data.action))
    })
  }, [isCovered, navigation])
}
