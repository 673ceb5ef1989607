import { useFocusEffect } from '@react-navigation/native'
import equal from 'fast-deep-equal'
import { useCallback, useEffect, useId, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import { type Choices, choicesBeside, choicesWithin, defaultChoices } from '../../domain/discovery/searchQuery.ts'
import type { SearchFilters } from '../../navigation/routes.ts'
import { clearUnusedListings } from '../../store/discovery/foundListings.ts'
import { fetchListings, noResults } from '../../store/discovery/search.ts'
import { useSelector } from '../../store/hooks.ts'

/** Searches for what the screen was opened with, and again whenever that or what was chosen beside it changes. */
export function useSearch(searchFilters: SearchFilters = {}) {
  const dispatch = useDispatch()
  const searchId = useId()
  const [{ search, choices }, setAsked] = useState(() => next(searchFilters))
  if (!equal(search, searchFilters)) setAsked(next(searchFilters, choices))

  const latest = useSelector(({ listingsScreen }) => listingsScreen.searches[searchId])
  const isAsked = latest?.request?.filters === search
  const results = isAsked ? latest : noResults

  const run = useCallback(
    (choices: Choices, searchToSaveInHistory?: { data: SearchFilters }) => {
      const sort = choices.sort ?? (search.sort as string | undefined)
      const request = { filters: search, secondaryFilters: choices, sort, isNewSearch: true, searchToSaveInHistory }
      dispatch(fetchListings(searchId, request))
    },
    [dispatch, search, searchId],
  )
  const remembered = useRef<SearchFilters>(undefined)
  useFocusEffect(
    useCallback(() => {
      if (isAsked) return
      // After a log-out it runs again, for somebody else.
      run(choices, remembered.current === search ? undefined : { data: search })
      remembered.current = search
    }, [choices, isAsked, run, search]),
  )
  useEffect(() => () => void dispatch(clearUnusedListings(searchId)), [dispatch, searchId])

  const repeat = (change?: object) => dispatch(fetchListings(searchId, { ...results.request, ...change }))
  const defaults = choicesBeside(search, defaultChoices)
  const own = choicesWithin(search)
  return {
    search,
    results,
    choices,
    /** Of the plants on screen: what was cleared narrows them down until the next search. */
    isFiltered: !equal(results.request?.secondaryFilters ?? choices, defaults),
    /** What holds as long as nothing is chosen. */
    initial: { ...own, ...defaults },
    clearChoices: () => setAsked({ search, choices: defaults }),
    /** What the search says itself is no choice until something else is wanted. */
    choose: (wanted: Choices) => {
      const choices = Object.fromEntries(Object.entries(wanted).filter(([name, value]) => !equal(value, own[name])))
      setAsked({ search, choices })
      run(choices)
    },
    searchAgain: () => repeat(),
    loadMore: () => repeat({ isNewSearch: false, isFetchingMore: true }),
  }
}

/** What is chosen stays for the next search, as far as that does not say otherwise itself. */
const next = (search: SearchFilters, choices?: Choices) => ({
  search,
  choices: choicesBeside(search, { ...defaultChoices, ...choices }),
})
