import type { Suggestion } from '../../domain/discovery/suggestions.ts'
import { action } from '../actions.ts'
import { failure, idle, reducer, type Operation } from '../reducer.ts'

/** What a search that begins like this could mean. */
export const fetchSuggestions = action('SUGGESTIONS_REQUESTED', (text: string) => ({ payload: { text } }))
export const suggestionsLoaded = action('SUGGESTIONS_SUCCESS', (suggestions: readonly Suggestion[], text: string) => ({
  suggestions,
  text,
}))
export const suggestionsFailed = failure('SUGGESTIONS_ERROR')

export interface SuggestionsState extends Operation {
  readonly suggestions: readonly Suggestion[]
  /** For which they were made; empty as soon as nothing is typed any more. */
  readonly text: string
}
/** Those for an earlier text stay until the next ones are there, or do not come. */
export const searchSuggestions = reducer<SuggestionsState>(
  { ...idle, suggestions: [], text: '' },
  ({ on, operation }) => [
    operation({
      request: fetchSuggestions,
      success: suggestionsLoaded,
      failure: suggestionsFailed,
      take: ['suggestions', 'text'],
    }),
    on(fetchSuggestions, ({ text }, { payload }) => ({ text: payload.text && text })),
    on(suggestionsFailed, () => ({ suggestions: [], text: '' })),
  ],
)
