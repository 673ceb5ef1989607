import type { ViewStyle } from 'react-native'

/** Phones have no masks for views: there the list just ends. */
export const fadedTop: ViewStyle = {}
