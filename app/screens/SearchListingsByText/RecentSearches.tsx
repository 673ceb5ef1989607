import { Keyboard, ScrollView } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { LeafMark } from '../../components/ui/pictures/LeafMark.tsx'
import { getSearchLabel } from '../../domain/discovery/searchQuery.ts'
import { suggestGenus } from '../../domain/discovery/suggestions.ts'
import { genusOptions } from '../../domain/listings/genuses.ts'
import type { Data } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { openSearch } from './openSearch.ts'
import { SearchHeading, SearchOption } from './SearchOption.tsx'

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
      {searches.length > 0 && <SearchHeading>{t('screen:listing:RecurrentSearch')}</SearchHeading>}
      {searches.map(search => {
        const text = getSearchLabel(search)
        const icon = <Icon family="Feather" name="clock" size={18} />
        return <SearchOption key={text} icon={icon} text={text} onPress={() => openAgain(search)} />
      })}
      <SearchHeading>{t('screen:listing:PopularSearch')}</SearchHeading>
      {popular.map(({ key, label, filters }) => (
        <SearchOption key={key} icon={<LeafMark size={16} />} text={label} onPress={() => openSearch(filters)} />
      ))}
    </ScrollView>
  )
}
