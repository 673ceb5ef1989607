import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { showsBehind } from '../../domain/discovery/listingResources.ts'
import { fetchShows } from '../../store/live/allShows.ts'
import type { PageRequest } from '../../store/paging.ts'
import { openApp, pointTo } from '../testApp.ts'
import { allShowsWatcher } from './allShows.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

test('all shows are found, each once, those on air first and then the next ones', async () => {
  const { names, put } = controlOf(server.url)
  const { dispatch, getState } = await openApp(server.url, 'iris', [allShowsWatcher])
  const ask = async (page?: PageRequest) => {
    dispatch(fetchShows('all', showsBehind({}, Date.now()), page))
    await vi.waitFor(() => expect(getState().allShows.all?.isLoading).toBe(false))
    const { livesToView = [], hasNextPage } = getState().allShows.all ?? {}
    const { listings } = await names()
    const named = new Map(Object.entries(listings).map(([name, id]) => [id, name]))
    return { found: livesToView.map(id => named.get(id)), hasNextPage }
  }
  const planned = Array.from({ length: 60 }, (_, place) => `planned-${place}`)
  await server.control(
    'POST',
    'put',
    planned.map((id, place) => ({
      kind: 'listing',
      id,
      values: { author: 'moss', publicData: { type: 'live', isFinished: false, liveDate: `+${place + 3}m` } },
    })),
  )
  const first = await ask({ isNewSearch: true })
  expect(first).toEqual({ found: ['show-on-air', 'show-soon', ...planned.slice(0, 48)], hasNextPage: true })

  // It leaves the second page for the first, which is on screen already.
  await put('listing', { publicData: { liveAt: '-5s' } }, 'planned-55')
  const all = await ask()
  const others = planned.filter(name => name !== 'planned-55')
  expect(all.found.slice(0, 2).toSorted()).toEqual(['planned-55', 'show-on-air'])
  expect(all).toMatchObject({ found: { length: 63 }, hasNextPage: false })
  expect(all.found.slice(2)).toEqual(['show-soon', ...others, 'show-coming'])
  // Whoever has leafed on loses nothing by a refresh.
  expect(await ask({ isNewSearch: true })).toEqual(all)
})
