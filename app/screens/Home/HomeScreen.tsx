import { useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useWebSheet } from '../../components/ui/web/useWebSheet.tsx'
import { useNativeDriver } from '../../device/platform'
import { useSelector } from '../../store/hooks.ts'
import { barHeight, HomeSearchBar } from './HomeSearchBar.tsx'
import { HomeSections } from './HomeSections.tsx'
import { HomeShowcaseSection } from './HomeShowcaseSection.tsx'
import { useHomeAlerts } from './useHomeAlerts.ts'
import { useIsSeen } from './useIsSeen.ts'

const { COLORS } = materialTheme

/** Where the editors made no slides, one shows what this place is. */
const noSlides = [{}]
const driver = { useNativeDriver }

export const HomeScreen = () => {
  const hero = useSelector(({ App }) => App.homeData.hero) ?? noSlides
  const { top } = useSafeAreaInsets()
  const { openPage, webSheet } = useWebSheet()
  // At first only one slide: whatever else there is can wait until it shows.
  const isSeen = useIsSeen()
  useHomeAlerts()

  const { height } = useWindowDimensions()
  const slidesEnd = hero.length > 0 ? height / 1.6 : 0
  const [scrolled] = useState(() => new Animated.Value(0))

  return (
    <View style={styles.screen}>
      <UnseenTitle>Fernquill</UnseenTitle>
      <HomeSearchBar scrolled={scrolled} slidesEnd={slidesEnd} />
      <Animated.ScrollView
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], driver)}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        // The search bar lies over the slides; without any it needs room of its own.
        contentContainerStyle={[styles.page, hero.length === 0 && { paddingTop: top + barHeight + BASE }]}
      >
        <HomeShowcaseSection hero={isSeen ? hero : hero.slice(0, 1)} height={slidesEnd} openPage={openPage} />
        {isSeen && <HomeSections />}
      </Animated.ScrollView>
      {webSheet}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  page: { gap: BASE, paddingBottom: 2 * BASE },
})
