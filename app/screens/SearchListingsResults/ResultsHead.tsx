import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import type { SearchResults } from '../../store/discovery/search.ts'
import type { ListState } from '../../store/listState.ts'
import { PageSellersStrip } from './PageSellersStrip.tsx'
import { ResultsTitle } from './ResultsTitle.tsx'

interface Props {
  search: SearchFilters
  results: SearchResults
  state: ListState
}

/** What is said of the plants below; while they are looked for it takes the same room. */
export const ResultsHead = ({ search, results: { usersToView, totalItems }, state: { shows } }: Props) => {
  if (shows === 'failed' || shows === 'empty') return <ResultsTitle search={search} />
  const isWaiting = shows === 'waiting'
  const text = isWaiting ? t('screen:listing:Loading') : t('screen:listing:NumberOfListings', { count: totalItems })
  return (
    <>
      {(isWaiting || usersToView.length > 0) && <PageSellersStrip ids={isWaiting ? undefined : usersToView} />}
      <ResultsTitle muted={isWaiting} search={search} text={text} />
    </>
  )
}
