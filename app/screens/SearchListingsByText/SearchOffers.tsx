import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { shallowEqual } from 'react-redux'
import { Announcement } from '../../components/ui/Announcement.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { RootState } from '../../store/root.ts'
import { RecentSearches } from './RecentSearches.tsx'
import { SearchSuggestions } from './SearchSuggestions.tsx'

const mostRecent = 5

const selectRecent = ({ listingsScreen }: RootState) => (listingsScreen.searchesHistory ?? []).slice(0, mostRecent)

interface Props {
  isTyping: boolean
  onOpenRecent: () => void
}

/** Below the field: suggestions for the text. Recent searches stay until the first are there, and where none are. */
export const SearchOffers = memo(({ isTyping, onOpenRecent }: Props) => {
  const recent = useSelector(selectRecent, shallowEqual)
  const offer = useSelector(({ listingsScreen, searchSuggestions: { suggestions, text, isLoading } }) => {
    if (listingsScreen.searchesHistory?.length && (!isTyping || text === '')) return 'recent'
    if (suggestions.length > 0) return 'suggestions'
    return isLoading && !isTyping ? 'nothing yet' : 'recent'
  })

  const count = useSelector(({ searchSuggestions: { suggestions, text } }) =>
    offer === 'suggestions' || text !== '' ? suggestions.length : undefined,
  )

  return (
    <>
      <Announcement text={count === undefined ? undefined : t('screen:listing:SuggestionsFound', { count })} />
      {offer === 'suggestions' && <SearchSuggestions />}
      {offer === 'recent' && <RecentSearches searches={recent} onOpenRecent={onOpenRecent} />}
      {offer === 'nothing yet' && <Waiting />}
    </>
  )
})

const Waiting = () => (
  <View style={styles.waiting}>
    {[140, 180, 110, 160, 130].map(width => (
      <Skeleton key={width} width={width} height={20} />
    ))}
  </View>
)

const styles = StyleSheet.create({ waiting: { padding: BASE, paddingTop: 3.5 * BASE, gap: 2 * BASE } })
