import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { fetchMyLives } from '../../store/live/myLives.ts'
import { livePublished, publishLive } from '../../store/live/session.ts'
import { openApp, pointTo } from '../testApp.ts'
import { myLivesWatcher } from './myLives.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

test('a host leafs through their shows, the latest first; these stay where a read fails, and over a refresh', async () => {
  const { fail, names } = controlOf(server.url)
  const { listings, users } = await names()
  const { dispatch, getState } = await openApp(server.url, 'holly', [myLivesWatcher])
  const lives = () => getState().liveScreen.myLives
  const ask = async (...request: Parameters<typeof fetchMyLives>) => {
    dispatch(fetchMyLives(...request))
    await vi.waitFor(() => expect(lives().isLoading).toBe(false))
    return lives().livesToView
  }
  const seeds = ['show-coming', 'show-soon', 'show-on-air', 'show-replay'].map(name => listings[name])
  expect(await ask()).toEqual(seeds)

  const publicData = { type: 'live', liveDateTimestamp: 1 }
  const old = { kind: 'listing', values: { authorId: users.holly, publicData } }
  await server.control(
    'POST',
    'put',
    Array.from({ length: 100 }, () => old),
  )
  const first = await ask()
  expect([first.length, first.slice(0, 4), lives().hasNextPage]).toEqual([100, seeds, true])

  await fail({ path: '/api/my-lives', status: 500 })
  expect(await ask({})).toBe(first)
  expect(lives().result).toBe('failure')
  const all = await ask({})
  expect([all.length, new Set(all).size, lives().hasNextPage]).toEqual([104, 104, false])
  expect(await ask()).toBe(all)
  // A new one is there before the next read, whatever becomes of that.
  dispatch(livePublished(publishLive({ formId: 'f1', values: {} }), 'new'))
  expect(lives().livesToView).toEqual(['new', ...all])
  // Own plants are another list, with paging of its own.
  expect(getState().MyListingsScreen.result).toBe(null)
})
