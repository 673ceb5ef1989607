import { StyleSheet, View } from 'react-native'
import { MapPin, mapPinSize } from '../../components/ui/pictures/MapPin.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { Map } from '../../device/maps/Map'
import { t } from '../../i18n/t.ts'
import type { ListingStackParams } from '../../navigation/routes.ts'

/** Where a plant or an order is, over the whole screen. */
export const ListingMapScreen = ({ route }: { route: { params?: ListingStackParams['ListingMap'] } }) => {
  const { latitude, longitude } = route.params ?? {}
  // An address that nobody could place stands at zero.
  if (!latitude || !longitude) return null
  return (
    <View style={styles.map}>
      <Map
        aria-label={t('screen:listing:Location')}
        points={[{ latitude, longitude }]}
        pin={<MapPin />}
        pinHeight={mapPinSize}
      />
    </View>
  )
}

const styles = StyleSheet.create({ map: { flex: 1, marginTop: BASE, borderRadius: 8, overflow: 'hidden' } })
