import type { LatLng } from 'react-native-maps'

export interface MapHandle {
  readonly moveTo: (point: LatLng) => void
}
export interface MapProps {
  ref?: React.Ref<MapHandle>
  'aria-label': string
  /** The first is in the middle when the map opens. */
  points: readonly (LatLng & { readonly name?: string })[]
  onPressPoint?: (place: number) => void
  /** Marks a point with the middle of its lower edge. */
  pin: React.ReactNode
  pinHeight: number
}

/** How much of the world is in sight, in degrees: a few streets. */
export const span = { latitudeDelta: 0.005, longitudeDelta: 0.0121 }
export const moveMs = 500
