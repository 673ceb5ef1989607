import type { View } from 'react-native'

type Place = React.ComponentRef<typeof View>

const usable = ':is(input, textarea, button, [tabindex="0"]):not(:disabled)'

/** Leads the keyboard and screen readers to a place: to itself, or to the first thing in it that can be used. */
export function leadTo(place: Place) {
  const element = place as unknown as HTMLElement
  const control = element.matches(usable) ? element : element.querySelector<HTMLElement>(usable)
  control?.focus()
}

/** The same for what comes by itself, unless somebody is in a field by then: what they type stays there. */
export function leadOn(place: Place) {
  if (!document.activeElement?.matches('input, textarea')) leadTo(place)
}
