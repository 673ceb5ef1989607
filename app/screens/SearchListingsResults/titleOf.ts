import { getSearchLabel } from '../../domain/discovery/searchQuery.ts'
import { capitalise } from '../../domain/text.ts'
import { t } from '../../i18n/t.ts'
import type { SearchFilters } from '../../navigation/routes.ts'

/** What people call a search. Links and the tags of plants bring no name, but most of them say what they look for. */
export const titleOf = (search: SearchFilters) => getSearchLabel(search) || wordsOf(search).filter(Boolean).join(', ')

const wordsOf = ({ keywords, meta_sellerUsername, pub_genus, pub_species, pub_type, pub_variegation }: SearchFilters) =>
  [
    keywords,
    ...String(pub_genus ?? '')
      .split(',')
      .map(capitalise),
    pub_species,
    meta_sellerUsername,
    pub_type === 'auction' && t('screen:listing:Auction'),
    pub_variegation === 'yes' && t('screen:home:Variegated'),
  ] as readonly unknown[]
