import { useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import MapView, { Marker } from 'react-native-maps'
import { type MapProps, moveMs, span } from './mapProps.ts'

/** Fills the room it is given; fingers move it and come closer. */
export const Map = ({ ref, 'aria-label': label, points, onPressPoint, pin, pinHeight }: MapProps) => {
  const map = useRef<MapView>(null)
  useImperativeHandle(ref, () => ({ moveTo: point => map.current?.animateToRegion({ ...point, ...span }, moveMs) }), [])

  return (
    <MapView
      ref={map}
      accessibilityLabel={label}
      style={styles.fill}
      initialRegion={{ ...points[0]!, ...span }}
      // Android would move by itself as well.
      moveOnMarkerPress={false}
    >
      {points.map(({ name, latitude, longitude }, place) => (
        <Marker
          key={`${latitude},${longitude}`}
          accessibilityLabel={name}
          coordinate={{ latitude, longitude }}
          // Android puts the lower edge on the point by itself, an iPhone the middle.
          centerOffset={{ x: 0, y: -pinHeight / 2 }}
          onPress={() => onPressPoint?.(place)}
        >
          {pin}
        </Marker>
      ))}
    </MapView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
