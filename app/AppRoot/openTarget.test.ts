import { beforeEach, expect, it, vi } from 'vitest'
import { tokenStore } from '../api/tokenStore.ts'
import { store } from '../main.ts'
import type { RouteTarget } from '../navigation/routes.ts'
import { initApp } from '../store/app.ts'
import { openTarget } from './openTarget.ts'

vi.mock('../device/monitoring/crash', () => ({ reportError: vi.fn() }))

const listing: RouteTarget = { screenNavigation: 'Listing', navigationParams: { screen: 'Listing' } }

beforeEach(async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('offline')))
  await tokenStore.setToken({ access_token: 'a', scope: 'user' })
})

/** In this order: the first start leaves its route behind. */
it.each([
  { asked: 'nothing', target: null, opened: { screenNavigation: 'MyFeed', navigationParams: {} } },
  {
    asked: 'a notification without a screen',
    target: {},
    opened: { screenNavigation: 'MyFeed', navigationParams: {} },
  },
  { asked: 'a listing', target: listing, opened: listing },
])('a signed-in start that was asked for $asked opens $opened.screenNavigation', async ({ target, opened }) => {
  const isOpen = new Promise<void>(resolve => store.dispatch(initApp(resolve)))
  openTarget(target)
  await isOpen
  expect(store.getState().App.initialRoute).toEqual(opened)
})
