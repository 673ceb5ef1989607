import type { ViewStyle } from 'react-native'

const mask = 'linear-gradient(transparent, black 48px)'

/** What is scrolled out at the top of a list over a picture fades, since no edge is there to hide it. */
export const fadedTop = { maskImage: mask, WebkitMaskImage: mask } as ViewStyle
