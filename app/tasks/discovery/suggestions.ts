/*
 * Puts what the api suggests for a text into the store, together with that text, so that the
 * suggestions stay tied to their question. A failed answer and a thrown error both end as
 * `suggestionsFailed`.
 */
import { querySuggestions } from '../../api/discovery/search.ts'
import { storableError } from '../../domain/errors.ts'
import { fetchSuggestions, suggestionsFailed, suggestionsLoaded } from '../../store/discovery/suggestions.ts'
import type { AppWatcher } from '../watcher.ts'

export const suggestionsWatcher: AppWatcher = ({ lasting }) => {
  lasting.latest(
    fetchSuggestions,
    async (task, { payload: { text } }) => {
      const answer = await task.run(querySuggestions(text))
      task.put(answer.ok ? suggestionsLoaded(answer.transformed, text) : suggestionsFailed(storableError(answer)))
    },
    error => suggestionsFailed(storableError(error)),
  )
}
