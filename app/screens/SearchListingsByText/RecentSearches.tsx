import { Keyboard, ScrollView } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { ListHeading } from '../../components/ui/lists/ListHeading.tsx'
import { LeafMark } from '../../components/ui/pictures/LeafMark.tsx'
import { getSearchLabel } from '../../domain/discovery/searchQuery.ts'
import { suggestGenus } from '../../domain/discovery/suggestions.ts'
import { genusOptions } from '../../domain/listings/genuses.ts'
import type { Data } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { openSearch } from './openSearch.ts'
import { SearchOption } from './SearchOption.tsx'

const popular = genusOptions.slice(0, 5).map(suggestGenus)

interface Props {
  searches: readonly Data[]
  onOpenRecent: () => void
}

/** What somebody looked for before, and what many look for. */
export const RecentSearches = ({ searches, onOpenRecent }: Props) => {
  const openAgain = (search: Data) => {
    openSearch(search)
    onOpenRecent()
  }
  return (
    <ScrollView keyboardShouldPersistTaps="handled" onScrollBeginDrag={Keyboard.dismiss}>
      {searches.length > 0 && <ListHeading>{t('screen:listing:RecurrentSearch')}</ListHeading>}
      {searches.map(search => {
        const text = getSearchLabel(search)
        const icon = <Icon family="Feather" name="clock" size={18} />
        return <SearchOption key={text} icon={icon} text={text} onPress={() => openAgain(search)} />
      })}
      <ListHeading>{t('screen:listing:PopularSearch')}</ListHeading>
      {popular.map(({ key, label, filters }) => (
        <SearchOption key={key} icon={<LeafMark size={16} />} text={label} onPress={() => openSearch(filters)} />
      ))}
    </ScrollView>
  )
}
