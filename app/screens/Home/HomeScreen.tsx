import { ScrollView, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { TrendingSearches } from '../../components/search/TrendingSearches.tsx'
import { BASE, kitColors } from '../../components/theme.ts'
import { useWebSheet } from '../../components/useWebSheet.tsx'
import { findSortOption } from '../../domain/search.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import type { RootState } from '../../store/root.ts'
import { CtaImageCard } from './CtaImageCard.tsx'
import { GenusShortcuts } from './GenusShortcuts.tsx'
import { HomeSearchBar } from './HomeSearchBar.tsx'
import { HomeShowcaseSection } from './HomeShowcaseSection.tsx'
import { OfficialPartners } from './OfficialPartners.tsx'
import { ResourceListingsCarousel } from './ResourceListingsCarousel.tsx'
import { useHomeAlerts } from './useHomeAlerts.ts'
import { useIsSeen } from './useIsSeen.ts'

/** Where the editors made no slides, one shows what this place is. */
const noSlides = [{}]

const sell = () => navigate('Add', { screen: 'Create' })
const shopAll = () => navigate('SearchListingsResults', { searchFilters: { sort: findSortOption('trending') } })

export const HomeScreen = () => {
  const hero = useSelector(({ App }: RootState) => App.homeData.hero) ?? noSlides
  const { openPage, webSheet } = useWebSheet()
  const isSeen = useIsSeen()
  useHomeAlerts()

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {hero.length > 0 ? <HomeShowcaseSection hero={hero} openPage={openPage} /> : <View style={styles.underBar} />}
        <TrendingSearches />
        {isSeen && (
          <>
            <ResourceListingsCarousel resourceName="trendingListings" />
            <GenusShortcuts />
            <ResourceListingsCarousel resourceName="auctionListings" />
            <ResourceListingsCarousel resourceName="resourceListings" />
            <CtaImageCard
              image={require('../../assets/images/home/sell.jpg')}
              title={t('screen:home:SellCardTitle')}
              action={t('screen:home:SellCardAction')}
              handleGoTo={sell}
            />
            <CtaImageCard
              image={require('../../assets/images/home/shopAll.jpg')}
              title={t('screen:home:ShopAllCardTitle')}
              action={t('screen:home:ShopAll')}
              handleGoTo={shopAll}
            />
            <OfficialPartners />
          </>
        )}
      </ScrollView>
      <HomeSearchBar />
      {webSheet}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: kitColors.WHITE },
  page: { gap: BASE, paddingBottom: 2 * BASE },
  underBar: { height: 5 * BASE },
})
