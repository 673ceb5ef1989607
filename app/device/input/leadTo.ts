import { AccessibilityInfo, TextInput, type View } from 'react-native'

type Place = React.ComponentRef<typeof View>

/** Leads screen readers to a place. No keyboard opens, which would cover what is said there. */
export const leadTo = (place: Place) => AccessibilityInfo.sendAccessibilityEvent(place, 'focus')

/** The same for what comes by itself, unless somebody is in a field by then. */
export function leadOn(place: Place) {
  if (!TextInput.State.currentlyFocusedInput()) leadTo(place)
}
