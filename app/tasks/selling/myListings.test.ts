// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { selectIsSeller } from '../../store/listings/listingSelectors.ts'
import { fetchMyListings, selectMyDraftListings } from '../../store/selling/myListings.ts'
import { openApp, pointTo } from '../testApp.ts'
import { myListingsWatcher } from './myListings.ts'

const server = testServer()
const services = () => controlOf(server.url)
beforeEach(() => pointTo(server.url))

async function open(username: string) {
  const { dispatch, getState } = await openApp(server.url, username, [myListingsWatcher])
  const own = () => getState().MyListingsScreen
  const ask = async (isNewSearch?: boolean) => {
    dispatch(fetchMyListings({ isNewSearch }))
    await vi.waitFor(() => expect(own().isLoading).toBe(false))
  }
  return {
    own,
    ask,
    dispatch,
    getState,
    isSeller: () => selectIsSeller(getState()),
    plants: () => selectMyDraftListings(getState()),
  }
}

test('whoever put a plant up for sale sells, also once it is closed; a draft makes nobody a seller', async () => {
  const { ask, own, isSeller } = await open('noah')
  const { noah } = (await services().names()).users
  const put = (state: string) => services().put('listing', { title: 'Fern', authorId: noah, state }, 'first-plant')
  await ask()
  expect([own().result, isSeller()]).toEqual(['success', false])
  await put('draft')
  await ask(true)
  expect([own().listingsToView.length, isSeller()]).toEqual([1, false])
  await put('closed')
  await ask(true)
  expect(isSeller()).toBe(true)
})

test('own plants grow page by page; what they were stays where a page fails', async () => {
  const { ask, own, isSeller } = await open('rowan')
  const { rowan } = (await services().names()).users
  const closed = { kind: 'listing', values: { authorId: rowan, state: 'closed' } }
  await server.control(
    'POST',
    'put',
    Array.from({ length: 80 }, () => closed),
  )
  await ask()
  const first = own().listingsToView
  expect([first.length, own().hasNextPage]).toEqual([70, true])

  await services().fail({ path: '*own_listings/query', status: 500 })
  await ask()
  expect(own()).toMatchObject({ result: 'failure', listingsToView: first, error: { status: 500 } })
  expect(isSeller()).toBe(true)
  await ask()
  const all = own().listingsToView
  expect(all.length).toBeGreaterThan(80)
  // Whoever has leafed on loses nothing by a refresh.
  await ask(true)
  expect(own().listingsToView).toEqual(all)
})

test('a page of nothing but invoices is passed over', async () => {
  const { ask, own, plants } = await open('noah')
  const { noah } = (await services().names()).users
  const put = (...values: object[]) =>
    server.control(
      'POST',
      'put',
      values.map(one => ({ kind: 'listing', values: { authorId: noah, ...one } })),
    )
  await put(
    { state: 'draft', createdAt: '-1d' },
    ...Array.from({ length: 75 }, () => ({ publicData: { isPrivate: true } })),
  )
  await ask(true)
  expect([plants().length, own().listingsToView.length, own().hasNextPage]).toEqual([1, 76, false])
})
