/*
 * Tests how followed genera and visits get from the store to the profile, with a small marketplace
 * in memory. The fake client reads and writes one shared object, which tests also change directly
 * to play another device or an outage. Two extra watchers note what is passed on after a save.
 * Since saves run in the background, a test waits for the wishes to be used up, or for the stored
 * values, before it compares.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { storage } from '../../device/storage/storage'
import { genusOptions } from '../../domain/listings/genuses.ts'
import { followGenera, selectIsGenusFollowed, visitGenus } from '../../store/discovery/genera.ts'
import { updateRecords } from '../../store/entities.ts'
import { setFavoriteGenusesNotification } from '../../store/reminders.ts'
import { authSucceeded } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { addOneSignalAlias } from '../../store/users/user.ts'
import { generaWatcher } from './genera.ts'

/** What the marketplace holds, and whether it takes the next saves. */
const stored = { genusesFollowed: [] as string[], genusesInterests: [] as string[] }
let isDown = false
/**
 * While this key is in the storage, the tags count as told. Each test starts with it set, so its
 * absence shows that a change has lifted it.
 */
const lock = 'ONE_SIGNAL_GENUS_TAGS_me'

vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))
beforeEach(async () => {
  Object.assign(stored, { genusesFollowed: ['hoyas'], genusesInterests: [] })
  isDown = false
  await storage.remove(await storage.keys())
  await storage.set(lock, 'true')
})

function setUp() {
  const show = async () => {
    const profile = { privateData: { ...stored }, metadata: { username: 'iris' } }
    const attributes = { email: 'iris@fernquill.test', profile }
    return { status: 200, data: { data: { id: 'me', type: 'currentUser', attributes } } }
  }
  // Only the fields that are sent get replaced, so saving genera leaves the interests alone. While
  // isDown is set, it throws before anything is written.
  const updateProfile = vi.fn(async ({ privateData }: { privateData: object }) => {
    if (isDown) throw Object.assign(new Error('no'), { status: 500 })
    Object.assign(stored, privateData)
    return show()
  })
  const client = { currentUser: { show, updateProfile } } as unknown as MarketplaceClient
  const told: unknown[] = []
  const store = createAppStore(
    [
      generaWatcher,
      ({ every }) => {
        every(setFavoriteGenusesNotification, (_, { payload }) => void told.push(payload))
        // Notes the lock as it is when the alias is asked for. A null therefore proves that it was
        // removed before and not after.
        every(addOneSignalAlias, async () => void told.push(await storage.get(lock)))
      },
    ],
    { client, tokenStore: {} as TokenStore },
    () => {},
  )
  store.dispatch(authSucceeded())
  const shown = (genus: string) => selectIsGenusFollowed(genus)(store.getState())
  // A wish stays until it is saved, so an empty object means that nothing is waiting. After a
  // failed save this would time out.
  const settled = () => vi.waitFor(() => expect(store.getState().followedGenera.wishes).toEqual({}))
  return { store, shown, settled, told, updateProfile }
}

test('genera show at once, build on the newest list, and are told once they are saved', async () => {
  const { store, shown, settled, told } = setUp()
  // Another device was here.
  stored.genusesFollowed = ['zamia', 'hoyas']
  store.dispatch(followGenera({ monstera: true }))
  store.dispatch(followGenera({ hoyas: false, acer: true }))
  store.dispatch(followGenera({ acer: false }))
  // Read before any save can have ended: the buttons follow the wishes at once, and for acer the
  // later wish wins.
  expect(['monstera', 'hoyas', 'acer'].filter(shown)).toEqual(['monstera'])
  await settled()
  // The wishes are applied to the newest list, zamia and hoyas: hoyas goes, monstera is added, and
  // acer, wished and unwished, leaves no trace. Built on the older list, zamia would be lost.
  expect(stored.genusesFollowed).toEqual(['zamia', 'monstera'])
  // The push service is told anew.
  await vi.waitFor(() => expect(told).toEqual([{ genuses: ['zamia', 'monstera'], username: 'iris' }, null]))
})

test('a choice that could not be saved is kept for another try, while buttons show what is stored', async () => {
  const { store, shown, settled, told } = setUp()
  const choice = { monstera: true, hoyas: false }
  isDown = true
  store.dispatch(followGenera(choice))
  expect(shown('monstera')).toBe(true)
  await vi.waitFor(() => expect(store.getState().followedGenera).toEqual({ wishes: choice, error: expect.anything() }))
  // With the error set, the wishes no longer count for the buttons, though they are still kept.
  expect(['monstera', 'hoyas'].filter(shown)).toEqual(['hoyas'])
  expect([told, await storage.get(lock)]).toEqual([[], 'true'])

  isDown = false
  // One new wish takes the two kept ones along: from hoyas alone the list becomes monstera and
  // acer, and the error is cleared.
  store.dispatch(followGenera({ acer: true }))
  await settled()
  expect([stored.genusesFollowed, store.getState().followedGenera.error]).toEqual([['monstera', 'acer'], null])
})

test('who follows all genera is told of the first ones', async () => {
  const { store, settled, told } = setUp()
  stored.genusesFollowed = []
  const all = genusOptions.map(({ key }) => key)
  store.dispatch(followGenera(Object.fromEntries(all.map(genus => [genus, true]))))
  await settled()
  expect(stored.genusesFollowed).toEqual(all)
  // The profile gets the whole list, the reminder just its first eight.
  await vi.waitFor(() => expect(told[0]).toEqual({ genuses: all.slice(0, 8), username: 'iris' }))
})

test('a genus becomes an interest with its second visit, once', async () => {
  const { store, updateProfile } = setUp()
  // The visits count for a person only with this record in the store. The last test leaves it out.
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me', email: 'iris@fernquill.test' }) }))
  // Acer reaches two with the third visit and zamia with the fourth, and each is saved then. The
  // fifth makes acer three and saves nothing, hence two updates.
  for (const genus of ['acer', 'zamia', 'acer', 'zamia', 'acer']) store.dispatch(visitGenus(genus))
  await vi.waitFor(async () =>
    expect(JSON.parse((await storage.get('genusesVisited'))!)).toMatchObject({
      acer: { count: 3 },
      zamia: { count: 2 },
    }),
  )
  await vi.waitFor(() => expect(stored.genusesInterests).toEqual(['acer', 'zamia']))
  expect(updateProfile).toHaveBeenCalledTimes(2)
})

test('visits of whoever is signed out only count', async () => {
  const { store, updateProfile } = setUp()
  for (const genus of ['acer', 'acer']) store.dispatch(visitGenus(genus))
  // Waiting for the second visit to be counted comes first. Without it, the check that nothing was
  // saved could pass simply because nothing had happened yet.
  await vi.waitFor(async () => expect(await storage.get('genusesVisited')).toContain('"count":2'))
  expect(updateProfile).not.toHaveBeenCalled()
})
