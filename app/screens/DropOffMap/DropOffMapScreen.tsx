import { use, useRef } from 'react'
import { ScrollView, type ScrollViewProps, StyleSheet, useWindowDimensions, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Above } from '../../components/ui/Above.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { snapped, snapping } from '../../components/ui/lists/snap.ts'
import { MapPin, mapPinSize } from '../../components/ui/pictures/MapPin.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { Map } from '../../device/maps/Map'
import type { MapHandle } from '../../device/maps/mapProps'
import { shops } from '../../domain/discovery/shops.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { DropOffShopCard } from './DropOffShopCard.tsx'

const { COLORS } = materialTheme

/** Of the card in the middle; its neighbours look in there. */
const margin = 15
const points = shops.map(({ name, location: [longitude, latitude] }) => ({ name, latitude, longitude }))

/** Where one can drop things off. Map and cards follow each other. */
export const DropOffMapScreen = () => {
  const side = useWindowDimensions().width - 2 * margin
  const edge = use(SafeAreaInsetsContext)?.top ?? 0
  const map = useRef<MapHandle>(null)
  const cards = useRef<React.ComponentRef<typeof ScrollView>>(null)
  const shown = useRef(0)
  // After a tap on a pin the map is there already, while the cards still pass by.
  const isFollowing = useRef(true)

  const choose = (place: number) => {
    isFollowing.current = false
    cards.current?.scrollTo({ x: place * side })
    map.current?.moveTo(points[place]!)
  }
  const follow: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const place = Math.round(nativeEvent.contentOffset.x / side)
    if (place === shown.current || !points[place]) return
    shown.current = place
    if (isFollowing.current) map.current?.moveTo(points[place])
  }

  return (
    <View style={styles.screen}>
      <UnseenTitle>{t('screen:listing:Location')}</UnseenTitle>
      <Above style={[styles.bar, { paddingTop: edge + BASE }]}>
        <Tap aria-label={t('screen:form:Close')} style={styles.close} onPress={goBackNavigation}>
          <Icon family="Ionicons" name="close-circle-outline" size={30} color={COLORS.TRUE_BLACK} />
        </Tap>
      </Above>
      <Map
        ref={map}
        aria-label={t('screen:listing:Location')}
        points={points}
        onPressPoint={choose}
        pin={<MapPin />}
        pinHeight={mapPinSize}
      />
      <ScrollView
        ref={cards}
        horizontal
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        disableIntervalMomentum
        snapToInterval={side}
        scrollEventThrottle={50}
        onTouchStart={() => {
          isFollowing.current = true
        }}
        onScroll={follow}
        style={[styles.cards, snapping]}
        contentContainerStyle={styles.row}
      >
        {shops.map(shop => (
          <View key={shop.id} style={[styles.card, { width: side }, snapped]}>
            <DropOffShopCard {...shop} />
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { paddingLeft: BASE / 2, alignItems: 'flex-start' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  cards: { position: 'absolute', left: 0, right: 0, bottom: 30 },
  row: { paddingHorizontal: margin },
  card: { paddingHorizontal: BASE / 4, paddingVertical: 2 },
})
