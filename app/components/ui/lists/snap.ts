import type { ViewStyle } from 'react-native'

// Browsers snap by these; phones know only the props of the list.

/** For a row that one leafs through card by card. */
export const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle
/** For each of its cards. */
export const snapped = { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle
/** For what stops at one edge. */
export const snappedAt = (edge: 'start' | 'end') => ({ scrollSnapAlign: edge }) as ViewStyle
