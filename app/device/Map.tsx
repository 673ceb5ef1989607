import { StyleSheet } from 'react-native'
import MapView, { type LatLng, Marker } from 'react-native-maps'

export interface MapProps {
  'aria-label': string
  /** In degrees. */
  point: LatLng
  /** How much of the world is in sight at first, in degrees. */
  span: { latitudeDelta: number; longitudeDelta: number }
  /** Marks the point with the middle of its lower edge. */
  pin: React.ReactNode
  pinHeight: number
}

/** Fills the room it is given; fingers move it and come closer. */
export const Map = ({ 'aria-label': label, point, span, pin, pinHeight }: MapProps) => (
  <MapView accessibilityLabel={label} style={styles.fill} initialRegion={{ ...point, ...span }}>
    {/* Android puts the lower edge on the point by itself, an iPhone the middle. */}
    <Marker coordinate={point} centerOffset={{ x: 0, y: -pinHeight / 2 }}>
      {pin}
    </Marker>
  </MapView>
)

const styles = StyleSheet.create({ fill: { flex: 1 } })
