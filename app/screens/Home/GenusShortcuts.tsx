import { StyleSheet } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { namedSearch } from '../../domain/discovery/searchQuery.ts'
import { findSortOption } from '../../domain/listings/filters.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { TileGrid } from './TileGrid.tsx'

const genera = [
  { name: 'Alocasia', slug: 'alocasia', cover: require('../../assets/images/home/alocasia.jpg') },
  { name: 'Anthurium', slug: 'anthurium', cover: require('../../assets/images/home/anthurium.jpg') },
  { name: 'Hoya', slug: 'hoyas', cover: require('../../assets/images/home/hoya.jpg') },
  { name: 'Monstera', slug: 'monstera', cover: require('../../assets/images/home/monstera.jpg') },
  { name: 'Philodendron', slug: 'philodendron', cover: require('../../assets/images/home/philodendron.jpg') },
  { name: 'Rhaphidophora', slug: 'rhaphidophora', cover: require('../../assets/images/home/rhaphidophora.jpg') },
] as const

const open = ({ name, slug }: (typeof genera)[number]) =>
  navigate('SearchListingsResults', {
    searchFilters: namedSearch(name, { pub_genus: slug, sort: findSortOption('newest') }),
  })

export const GenusShortcuts = () => (
  <TileGrid title={t('screen:home:GenusesSectionTitle')} items={genera} onPress={open}>
    {({ name, cover }, size) => (
      <>
        <Picture source={cover} style={[styles.cover, { height: size }]} />
        <AppText center numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
      </>
    )}
  </TileGrid>
)

const styles = StyleSheet.create({
  cover: { width: '100%', borderRadius: 8 },
  // The longest uses the room between the tiles as well.
  name: { maxWidth: '110%', marginHorizontal: -4 },
})
