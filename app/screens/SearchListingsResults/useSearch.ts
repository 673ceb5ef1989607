import { useFocusEffect } from '@react-navigation/native'
import equal from 'fast-deep-equal'
import { useCallback, useState } from 'react'
import { shallowEqual, useDispatch } from 'react-redux'
import { type Choices, choicesBeside, choicesWithin, defaultChoices } from '../../domain/searchQuery.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { fetchListings } from '../../store/listings.ts'
import { resultsOf } from './resultsOf.ts'

/** Searches for what the screen was opened with, and again whenever that or what was chosen beside it changes. */
export function useSearch(searchFilters: SearchFilters = {}) {
  const dispatch = useDispatch()
  const { getState } = useStore()
  const [asked, setAsked] = useState(() => next(searchFilters))
  if (!equal(asked.searches[0], searchFilters)) setAsked(next(searchFilters, asked))

  const { searches, choices } = asked
  const search = searches[0]!
  const results = useSelector(({ listingsScreen }) => resultsOf(searches, listingsScreen), shallowEqual)
  const setChoices = (choices: Choices) => setAsked({ searches, choices })

  const run = useCallback(
    (choices: Choices, searchToSaveInHistory?: { data: SearchFilters }) => {
      const sort = choices.sort ?? (search.sort as string | undefined)
      dispatch(
        fetchListings({ filters: search, secondaryFilters: choices, sort, isNewSearch: true, searchToSaveInHistory }),
      )
    },
    [dispatch, search],
  )
  useFocusEffect(
    useCallback(() => {
      if (!results.isAsked) run(choices, { data: search })
    }, [choices, results.isAsked, run, search]),
  )

  const repeat = (change?: object) => dispatch(fetchListings({ ...getState().listingsScreen.request, ...change }))
  const defaults = choicesBeside(search, defaultChoices)
  const own = choicesWithin(search)
  return {
    search,
    results,
    choices,
    defaults,
    /** What holds as long as nothing is chosen. */
    initial: { ...own, ...defaults },
    setChoices,
    /** What the search says itself is no choice until something else is wanted. */
    choose: (wanted: Choices) => {
      const choices = Object.fromEntries(Object.entries(wanted).filter(([name, value]) => !equal(value, own[name])))
      setChoices(choices)
      run(choices)
    },
    tryAgain: () => repeat(),
    loadMore: () => {
      if (results.hasNextPage && !results.isLoadingNextPage) repeat({ isNewSearch: false, isFetchingMore: true })
    },
  }
}

/** The latest searches, the newest first, and what is chosen beside that one. */
const next = (search: SearchFilters, before: Partial<Asked> = {}): Asked => ({
  searches: [search, ...(before.searches ?? [])],
  choices: choicesBeside(search, { ...defaultChoices, ...before.choices }),
})
interface Asked {
  readonly searches: readonly SearchFilters[]
  readonly choices: Choices
}
