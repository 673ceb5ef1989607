import type { OptionItem } from '../listings/catalogue.ts'
import type { Data } from '../records/records.ts'
import { capitalise } from '../text.ts'
import { namedSearch } from './searchQuery.ts'

/** One thing that a typed text could mean, and the search that it opens. */
export interface Suggestion {
  readonly type: 'genus' | 'genus-species' | 'user'
  readonly key: string
  readonly label: string
  /** Of a seller. */
  readonly id?: string
  readonly filters: Data
}

interface Match {
  readonly matchLevel?: 'none' | 'partial' | 'full'
}
/** What suggestions are made of: a plant that the search service has found, and how well it matches the text. */
export interface Hit {
  readonly attributes?: { readonly publicData?: { readonly genus?: string; readonly species?: string } }
  readonly author?: { readonly id: string; readonly profile?: { readonly metadata?: { readonly username?: string } } }
  readonly _highlightResult?: {
    readonly attributes?: { readonly publicData?: { readonly species?: Match } }
    readonly author?: { readonly profile?: { readonly metadata?: { readonly username?: Match } } }
  }
}

export const suggestGenus = ({ key, label }: OptionItem): Suggestion => ({
  type: 'genus',
  key,
  label,
  filters: namedSearch(label, { pub_genus: key }),
})

function suggestSpecies(genus: string, species: string): Suggestion {
  const label = `${capitalise(genus)} ${species}`
  return {
    type: 'genus-species',
    key: `${genus} ${species}`.replaceAll(/\s/g, '_'),
    label,
    filters: namedSearch(label, { pub_genus: genus, pub_species: species }),
  }
}

const suggestSeller = (id: string, username: string): Suggestion => ({
  type: 'user',
  key: username,
  label: username,
  id,
  filters: namedSearch(username, { meta_sellerUsername: username }),
})

/** Each once, where it came first. */
const distinct = (suggestions: readonly Suggestion[]) => [...new Map(suggestions.map(one => [one.key, one])).values()]

/** What the plants that were found say about the text; the first of them tells what was meant. */
export function getSuggestions(hits: readonly Hit[]): readonly Suggestion[] {
  const { attributes, author } = hits[0]?._highlightResult ?? {}
  const sellers = distinct(
    hits.flatMap(hit => {
      const username = hit.author?.profile?.metadata?.username
      return hit.author && username ? suggestSeller(hit.author.id, username) : []
    }),
  )
  if (author?.profile?.metadata?.username?.matchLevel === 'full') return sellers

  const plants = hits.map(hit => hit.attributes?.publicData ?? {})
  const genera = distinct(
    plants.flatMap(({ genus }) => (genus ? suggestGenus({ key: genus, label: capitalise(genus) }) : [])),
  )
  if (attributes?.publicData?.species?.matchLevel === 'none') return [...genera, ...sellers]
  // Sellers may have said only one of them.
  const species = plants.flatMap(({ genus = '', species: name = '' }) =>
    genus || name ? suggestSpecies(genus, name) : [],
  )
  return [...genera, ...distinct(species), ...sellers]
}
