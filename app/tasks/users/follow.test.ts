/*
 * Runs follow presses through a store with the account watcher, against a mocked backend whose
 * list of followed people can be read directly. Each press becomes a wish in the store, and the
 * tests compare what is shown at once, what the records say in the end and what the backend holds.
 * The mocked client reads the person's record from that same backend list, so a save whose answer
 * was lost can still be found there. The shared backend and alerts start afresh before each test,
 * with only "ann" followed.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import type { AlertContent } from '../../device/alert'
import { updateRecords } from '../../store/entities.ts'
import { authSucceeded, deleteToken } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { followUser } from '../../store/users/currentUser.ts'
import { selectIsFollowed } from '../../store/users/userSelectors.ts'
import { accountWatcher } from './account.ts'

/** What the backend holds, and what it does with the next requests: an answer, or none before or after the work. */
const backend = {
  followed: [] as string[],
  next: [] as ('refuse' | 'lose' | 'loseAnswer')[],
  outOfReach: [] as string[],
}
vi.mock('../../api/backendOperations.ts', () => ({
  postFollowUser: async ({ followedId }: { followedId: string }) => {
    // Somebody out of reach fails on every request and uses up no fate from the queue. With the
    // queue empty there is no fate, and the request succeeds.
    const fate = backend.outOfReach.includes(followedId) ? 'lose' : backend.next.shift()
    if (fate === 'lose') throw new TypeError('offline')
    if (fate === 'refuse') throw Object.assign(new Error('no'), { status: 404 })
    const { followed } = backend
    // The request toggles, as it is not told what is wished: from ['ann'], "bob" gives ['ann',
    // 'bob'], and the same request again gives ['ann']. A retry that does not first look at what
    // is stored would undo the follow.
    backend.followed = followed.includes(followedId)
      ? followed.filter(id => id !== followedId)
      : [...followed, followedId]
    // Thrown after the list has changed, so the caller sees the same error as for a request that
    // never arrived.
    if (fate === 'loseAnswer') throw new TypeError('offline')
    return { status: 200, data: {} }
  },
}))
vi.mock('../../device/lifecycle/retryLater', () => import('../testDevice.ts'))
const alerts: AlertContent[] = []
vi.mock('../../device/alert', () => ({ showAlert: (alert: AlertContent) => void alerts.push(alert) }))
// The backend object and the array of alerts are changed in place because the mocks hold on to
// them. Alerts left by the last test are closed by their first button, as a person would do.
beforeEach(() => {
  Object.assign(backend, { followed: ['ann'], next: [], outOfReach: [] })
  for (const { buttons } of alerts.splice(0)) buttons[0]?.onPress?.()
})

function setUp() {
  const show = async () => {
    const attributes = { profile: { publicData: { followed: backend.followed } } }
    return { status: 200, data: { data: { id: 'me', type: 'currentUser', attributes } } }
  }
  const client = { currentUser: { show } } as unknown as MarketplaceClient
  const store = createAppStore(
    [accountWatcher],
    { client, tokenStore: { getToken: async () => null } as TokenStore },
    () => {},
  )
  store.dispatch(authSucceeded())
  store.dispatch(
    updateRecords({
      users: () => ({
        ann: { _id: 'ann', numberOfFollowers: 4, publicData: { followers: ['x', 'me'] } },
        bob: { _id: 'bob', numberOfFollowers: 0 },
      }),
    }),
  )
  const shown = (id: string) => selectIsFollowed(id)(store.getState())
  // A press wishes for the opposite of what is shown at that moment, so a second press on the same
  // person takes the first one back.
  const press = (id: string) => store.dispatch(followUser(id, !shown(id)))
  const idle = () => vi.waitFor(() => expect(store.getState().myUser.followWishes).toEqual({}))
  return { press, shown, idle, store }
}

test('presses show at once, wait for each other, and the newest counts', async () => {
  const { press, shown, idle, store } = setUp()
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me', publicData: { followed: ['ann'] } }) }))
  // "ann" is followed already, so her press is an unfollow. "dan" is pressed twice and ends as he
  // began, which leaves "bob" and "cleo".
  for (const id of ['bob', 'ann', 'cleo', 'dan', 'dan']) press(id)
  expect(['ann', 'bob', 'cleo', 'dan'].filter(shown)).toEqual(['bob', 'cleo'])
  await idle()
  expect(backend.followed).toEqual(['bob', 'cleo'])
  expect(store.getState().entities.myUser.publicData?.followed).toEqual(['bob', 'cleo'])
  // "ann" goes from 4 to 3 and loses "me" from her followers. "bob" goes from 0 to 1, and "cleo"
  // and "dan" have no user record to change.
  expect(store.getState().entities.users).toMatchObject({
    ann: { _id: 'ann', numberOfFollowers: 3, publicData: { followers: ['x'] } },
    bob: { _id: 'bob', numberOfFollowers: 1 },
  })
})

test('"Follow" never unfollows: pressed before the record is there, or after a follow elsewhere', async () => {
  const { press, shown, idle } = setUp()
  // The own record is not loaded yet, so "ann" looks unfollowed although the backend has her. A
  // blind toggle would remove her here.
  expect(shown('ann')).toBe(false)
  press('ann')
  await idle()
  expect([backend.followed, shown('ann')]).toEqual([['ann'], true])
})

test('a press that is sent after the log-out comes to nothing', async () => {
  const { press, idle, store } = setUp()
  store.dispatch(deleteToken())
  press('bob')
  await idle()
  expect(backend.followed).toEqual(['ann'])
})

// Each row gives the fates of the requests, the result, the followed list in the end and the
// follower count of "bob". After two losses a third request gets through, while nine outlast the
// tries.
test.each([
  [['refuse'], 'failure', ['ann'], 0],
  [['lose', 'lose'], 'success', ['ann', 'bob'], 1],
  // It happened all the same.
  [['loseAnswer'], 'success', ['ann', 'bob'], 1],
  [Array<'lose'>(9).fill('lose'), 'failure', ['ann'], 0],
] as const)('a follow that meets "%s" is a %s in the end', async (fates, result, followed, numberOfFollowers) => {
  const { press, shown, store } = setUp()
  backend.next = [...fates]
  press('bob')
  await vi.waitFor(() => {
    const { resultFollowUser } = store.getState().myUser
    // "bob" stays shown as followed while the tries go on, and falls back only once the failure is
    // stored.
    expect(shown('bob')).toBe(resultFollowUser !== 'failure')
    expect(resultFollowUser).toBe(result)
  })
  expect(alerts).toHaveLength(result === 'failure' ? 1 : 0)
  expect(store.getState().entities).toMatchObject({
    myUser: { publicData: { followed } },
    users: { bob: { numberOfFollowers } },
  })
})

test('who cannot be followed holds up nobody else, and several are told of once', async () => {
  const { press, idle, store } = setUp()
  backend.outOfReach = ['bob', 'cleo']
  for (const id of ['bob', 'cleo', 'dan']) press(id)
  await vi.waitFor(() => expect(backend.followed).toEqual(['ann', 'dan']))
  // When "dan" has got through, the two others are still being tried, so their wishes must still
  // be there.
  expect(store.getState().myUser.followWishes).toMatchObject({ bob: true, cleo: true })
  await idle()
  expect(alerts).toHaveLength(1)
})
