import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useDeferredValue, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { SearchBox } from '../../components/discovery/SearchBox.tsx'
import { useKeepTrying } from '../../components/ui/hooks/useKeepTrying.ts'
import { UnseenTitle } from '../../components/ui/text/UnseenTitle.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { namedSearch } from '../../domain/discovery/searchQuery.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { fetchSuggestions } from '../../store/discovery/suggestions.ts'
import { useSelector } from '../../store/hooks.ts'
import { openSearch } from './openSearch.ts'
import { SearchOffers } from './SearchOffers.tsx'

const { COLORS } = materialTheme

/** Where one types what to look for. */
export const SearchListingsByTextScreenContainer = () => {
  const dispatch = useDispatch()
  const [search, setSearch] = useState('')
  // A key shows at once; what lies below may follow a little later.
  const isTyping = useDeferredValue(search !== '')
  const empty = useCallback(() => setSearch(''), [])

  // Also for whoever comes back from another search that lay on this one.
  const suggest = useCallback(() => void dispatch(fetchSuggestions(search)), [dispatch, search])
  useFocusEffect(suggest)
  useKeepTrying(
    useSelector(({ searchSuggestions }) => searchSuggestions.error),
    suggest,
  )

  const submit = () => {
    const keywords = search.trim()
    if (!keywords) return
    openSearch(namedSearch(keywords, { keywords }, { keywords }))
    empty()
  }

  return (
    <View style={styles.screen}>
      <UnseenTitle>{t('screen:listing:SearchListing')}</UnseenTitle>
      <SearchBox search={search} setSearch={setSearch} handleSearchSubmit={submit} handleGoBack={goBackNavigation} />
      <SearchOffers isTyping={isTyping} onOpenRecent={empty} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.WHITE } })
