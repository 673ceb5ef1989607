import { Image } from 'expo-image'
import { AppText } from '../../components/AppText.tsx'
import { findSortOption } from '../../domain/search.ts'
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
    searchFilters: {
      displayValues: { searchIdToSaveInHistory: name },
      pub_genus: slug,
      sort: findSortOption('newest'),
    },
  })

export const GenusShortcuts = () => (
  <TileGrid title={t('screen:home:GenusesSectionTitle')} items={genera} onPress={open}>
    {({ name, cover }, size) => (
      <>
        <Image source={cover} style={{ width: size, height: size, borderRadius: 8 }} />
        <AppText center numberOfLines={1}>
          {name}
        </AppText>
      </>
    )}
  </TileGrid>
)
