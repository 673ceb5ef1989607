import { genusOptions } from '../../domain/listings/genuses.ts'
import { capitalise } from '../../domain/text.ts'
import { t } from '../../i18n/t.ts'

const mostNamed = 2

/** What one chose last comes first: it may have gone out of sight together with the search for it. */
export function summaryOf(selected: readonly string[]) {
  if (selected.length === 0) return t('screen:myFeed:NoGenusChosen')
  if (selected.length >= genusOptions.length) return t('screen:myFeed:AllGeneraChosen')
  const names = selected.slice(-mostNamed).reverse().map(capitalise).join(', ')
  const others = selected.length - mostNamed
  return others > 0
    ? t('screen:myFeed:ChosenGeneraAndMore', { names, others })
    : t('screen:myFeed:ChosenGenera', { names })
}
