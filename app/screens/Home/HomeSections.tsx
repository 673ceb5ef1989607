import { memo } from 'react'
import { TrendingSearches } from '../../components/discovery/TrendingSearches.tsx'
import { findSortOption } from '../../domain/listings/filters.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { CtaImageCard } from './CtaImageCard.tsx'
import { GenusShortcuts } from './GenusShortcuts.tsx'
import { OfficialPartners } from './OfficialPartners.tsx'
import { ResourceListingsCarousel } from './ResourceListingsCarousel.tsx'

const sell = () => navigate('Add', { screen: 'Create' })
const shopAll = () => navigate('SearchListingsResults', { searchFilters: { sort: findSortOption('trending') } })

/** What follows as one scrolls down; it has no part in what happens at the top. */
export const HomeSections = memo(() => (
  <>
    <TrendingSearches />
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
))
