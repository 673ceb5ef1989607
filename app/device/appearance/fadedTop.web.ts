import type { ViewStyle } from 'react-native'

const mask = 'linear-gradient(transparent, black 48px)'

/** For a list over a picture: what is scrolled out at its top fades, since no edge is there to hide it. */
export const fadedTop = { style: { maskImage: mask, WebkitMaskImage: mask } as ViewStyle }
