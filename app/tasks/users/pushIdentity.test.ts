/*
 * Checks what the push service is told about the person on this device, and how often. The mocked
 * service writes each call into one shared list in order, while the real identifying code
 * remembers in storage what was already told. Storage is emptied before each test, so each starts
 * as a device that has told nothing yet.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { storage } from '../../device/storage/storage'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'
import { addOneSignalAlias } from '../../store/users/user.ts'
import { userWatcher } from './user.ts'

const told: unknown[] = []
vi.mock('../../device/notifications/push', () => ({
  hasPush: true,
  logInToPush: (id: string) => told.push(`login ${id}`),
  addPushAlias: (id: string) => told.push(`alias ${id}`),
  addPushTags: (tags: object) => told.push(tags),
}))
beforeEach(async () => storage.remove(await storage.keys()))

const genera = (count: number) => Array.from({ length: count }, (_, at) => `genus-${at}`)

function setUp(genusesFollowed?: string[]) {
  const { dispatch } = createAppStore([userWatcher], {} as never, () => {})
  dispatch(updateRecords({ myUser: () => ({ id: 'u1', privateData: { genusesFollowed } }) }))
  return async (fromFetch: boolean, ...expected: unknown[]) => {
    // Emptied in place, so that each step sees only its own calls.
    told.length = 0
    dispatch(addOneSignalAlias(fromFetch))
    await vi.waitFor(() => expect(told).toEqual(expected))
    // The two marks are stored after the telling. Waiting for them keeps the next step from
    // starting too early, and the check after it catches a call that came late.
    await vi.waitFor(async () => expect(await storage.keys()).toHaveLength(2))
    expect(told).toEqual(expected)
  }
}

test('the push service learns once who uses this device and what they follow, and again at a sign-in who it is', async () => {
  const identify = setUp(['hoya', 'monstera'])
  await identify(true, 'login u1', 'alias u1', { hoya: '1', monstera: '1' })
  await identify(true, 'login u1')
  // A sign-in tells the alias again although its mark is stored; the tags stay untold.
  await identify(false, 'login u1', 'alias u1')
  // Whoever follows other genera from now on has the tags set anew.
  await storage.remove(['ONE_SIGNAL_GENUS_TAGS_u1'])
  await identify(true, 'login u1', { hoya: '1', monstera: '1' })
})

// Up to 19 genera get a tag each, while 20 become a single tag for all. With none, an empty set is
// still sent.
test.each([
  [0, 0],
  [19, 19],
  [20, 1],
])('%i genera make %i tags', async (count, tags) => {
  await setUp(genera(count))(true, 'login u1', 'alias u1', expect.any(Object))
  // The login and the alias come first, so the tags are the third entry.
  expect(Object.keys(told[2] as object)).toHaveLength(tags)
})
