import { FlatList, Keyboard } from 'react-native'
import { Icon } from '../../components/ui/Icon.tsx'
import { ListHeading } from '../../components/ui/lists/ListHeading.tsx'
import { LeafMark } from '../../components/ui/pictures/LeafMark.tsx'
import type { Suggestion } from '../../domain/discovery/suggestions.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { FollowButton } from './FollowButton.tsx'
import { openSearch } from './openSearch.ts'
import { SearchOption } from './SearchOption.tsx'

/** What the typed text could mean: genera, species and sellers. */
export const SearchSuggestions = () => (
  <FlatList
    data={useSelector(({ searchSuggestions }) => searchSuggestions.suggestions)}
    keyExtractor={({ type, key }) => `${type} ${key}`}
    renderItem={({ item }) => <Row suggestion={item} />}
    initialNumToRender={12}
    keyboardShouldPersistTaps="handled"
    onScrollBeginDrag={Keyboard.dismiss}
    ListHeaderComponent={<ListHeading>{t('screen:listing:Suggestions').toUpperCase()}</ListHeading>}
  />
)

const Row = ({ suggestion }: { suggestion: Suggestion }) => {
  const { type, label, filters } = suggestion
  const icon = type === 'user' ? <Icon family="Feather" name="user" size={18} /> : <LeafMark size={16} />
  return (
    <SearchOption icon={icon} text={label} onPress={() => openSearch(filters)}>
      {type !== 'genus-species' && <FollowButton suggestion={suggestion} />}
    </SearchOption>
  )
}
