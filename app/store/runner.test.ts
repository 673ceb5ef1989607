import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Answer, Call, QueryConfig } from '../api/query.ts'
import { mergeRecords } from '../domain/records/entities.ts'
import type { Entities } from '../domain/records/records.ts'
import { action } from './actions.ts'
import { versionChecked } from './app.ts'
import { updateRecords } from './entities.ts'
import { runQuery } from './query.ts'
import type { Routes, Task } from './runner.ts'
import { deleteToken } from './session.ts'
import { createAppStore } from './store.ts'

const ask = action('ASK', (name: string) => ({ name }))
const askNext = action('ASK_NEXT', (name: string) => ({ name }))
const askForAll = action('ASK_FOR_ALL', (name: string) => ({ name }))
const done = action('DONE', (name: string) => ({ name }))
const failed = action('FAILED', (error: unknown) => ({ error }))

/** A store whose tasks note their outcomes, and end when the test says so. */
function setUp(watch: (routes: Routes, work: (task: Task, made: { name: string }) => Promise<void>) => void) {
  const outcomes: string[] = []
  const ends = new Map<string, () => void>()
  const reported: unknown[] = []
  const listen = ({ every }: Routes) => every(done, (_, { name }) => void outcomes.push(name))
  const store = createAppStore(
    [
      listen,
      routes =>
        watch(routes, async (task, { name }) => {
          await task.wait(new Promise<void>(resolve => ends.set(name, resolve)))
          task.put(done(name))
        }),
    ],
    {},
    error => reported.push(error),
  )
  const settle = () => vi.advanceTimersByTimeAsync(0)
  const end = async (...names: string[]) => {
    for (const name of names) {
      ends.get(name)?.()
      await settle()
    }
  }
  return { store, outcomes, reported, end, began: () => [...ends.keys()] }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['latest', ['a', 'b', 'c'], ['c']],
  ['every', ['a', 'b', 'c'], ['b', 'a', 'c']],
  ['once', ['a'], ['a']],
  ['inTurn', ['a'], ['a', 'b', 'c']],
] as const)('%s: of three quick requests', async (route, atOnce, finished) => {
  const { store, outcomes, end, began } = setUp((routes, work) => routes[route](ask, work))
  for (const name of 'abc') store.dispatch(ask(name))
  expect(began()).toEqual(atOnce)
  await end('b', 'a', 'b', 'c')
  expect(outcomes).toEqual(finished)
})

test.each([
  ['latest', ['b1', 'a2']],
  ['once', ['b1', 'a1']],
  ['inTurn', ['b1', 'a1', 'a2']],
] as const)('%s: requests about different things leave each other alone', async (route, finished) => {
  const { store, outcomes, end } = setUp((routes, work) => routes[route](ask, work, undefined, ({ name }) => name[0]!))
  for (const name of ['a1', 'b1', 'a2']) store.dispatch(ask(name))
  await end('b1', 'a1', 'a2')
  expect(outcomes).toEqual(finished)
})

test('handOver: the next run begins once the one before has cleaned up, and only the newest that waited', async () => {
  const events: string[] = []
  const closed = new Map<string, () => void>()
  const { store, end } = setUp((routes, work) =>
    routes.handOver(ask, async (task, made) => {
      events.push(`${made.name} opens`)
      try {
        await work(task, made)
      } finally {
        await new Promise<void>(resolve => closed.set(made.name, resolve))
        events.push(`${made.name} closed`)
      }
    }),
  )
  for (const name of 'abc') store.dispatch(ask(name))
  await end('a')
  expect(events).toEqual(['a opens'])
  closed.get('a')?.()
  await end()
  await vi.advanceTimersByTimeAsync(0)
  expect(events).toEqual(['a opens', 'a closed', 'c opens'])
  store.dispatch(deleteToken())
  store.dispatch(ask('of the next person'))
  await vi.advanceTimersByTimeAsync(0)
  expect(events).toHaveLength(3)
  closed.get('c')?.()
  await vi.advanceTimersByTimeAsync(0)
  expect(events.slice(3)).toEqual(['c closed', 'of the next person opens'])
})

test('a log-out ends every task but the lasting ones, and the next person can ask again at once', async () => {
  const { store, outcomes, end, began } = setUp(({ once, inTurn, lasting }, work) => {
    once(ask, work)
    inTurn(askNext, work)
    lasting.every(askForAll, work)
  })
  for (const request of [ask('paid'), askNext('first'), askNext('second'), askForAll('start')]) store.dispatch(request)
  store.dispatch(deleteToken())
  await end('paid', 'first', 'start')
  store.dispatch(ask('paid by the next'))
  await end('paid by the next')
  expect(outcomes).toEqual(['start', 'paid by the next'])
  expect(began()).not.toContain('second')
})

test('throttled: the first at once, the last of the window when it ends, which opens a new one', async () => {
  const { store, began } = setUp((routes, work) => routes.throttled(5000)(ask, work))
  for (const name of 'abc') store.dispatch(ask(name))
  await vi.advanceTimersByTimeAsync(4999)
  expect(began()).toEqual(['a'])
  await vi.advanceTimersByTimeAsync(1)
  expect(began()).toEqual(['a', 'c'])
  store.dispatch(ask('d'))
  await vi.advanceTimersByTimeAsync(4999)
  expect(began()).toEqual(['a', 'c'])
  await vi.advanceTimersByTimeAsync(1)
  expect(began()).toEqual(['a', 'c', 'd'])
})

test('an exception is reported, ends in the failure action, and the watcher lives on', async () => {
  const ends: unknown[] = []
  const reported: unknown[] = []
  const store = createAppStore(
    [
      ({ every, latest }) => {
        latest(
          ask,
          () => {
            throw new Error('broken')
          },
          error => failed(error),
        )
        every(failed, (_, { error }) => void ends.push(error))
      },
    ],
    {},
    error => reported.push(error),
  )
  store.dispatch(ask('a'))
  store.dispatch(ask('b'))
  await vi.advanceTimersByTimeAsync(0)
  expect(ends).toHaveLength(2)
  expect(reported).toEqual(ends)
})

test('waitForState goes on at once where the state is there already, else after the action that brings it', async () => {
  const seen: string[] = []
  const store = createAppStore(
    [
      ({ every }) =>
        every(ask, async (task, { name }) => {
          await task.waitForState(state => state.App.needUpdate)
          seen.push(name)
        }),
    ],
    {},
    () => undefined,
  )
  store.dispatch(ask('early'))
  await vi.advanceTimersByTimeAsync(0)
  expect(seen).toEqual([])
  store.dispatch(versionChecked(true))
  await vi.advanceTimersByTimeAsync(0)
  store.dispatch(ask('late'))
  await vi.advanceTimersByTimeAsync(0)
  expect(seen).toEqual(['early', 'late'])
})

/** A request for one person's record, answered when the test says so. */
function request(answer: Promise<Answer> | Answer): QueryConfig<Pick<Entities, 'users'>> {
  return {
    call: async () => answer,
    transform: (name: string) => ({ users: { [name]: { _id: name } } }),
    update: { users: (now, next) => ({ ...now, ...next }) },
  }
}

test.each([
  ['no answer', () => Promise.reject(new Error('offline')), 0],
  ['an answer without a status', () => ({ data: 'iris' }), 0],
  ['a refusal', () => ({ status: 404, data: 'iris' }), 404],
  ['a refusal that the client throws', () => Promise.reject(Object.assign(new Error('no'), { status: 409 })), 409],
] as const)('%s is a failure, and nothing is stored', async (_, answer, status) => {
  const { store } = setUp(() => undefined)
  const result = await store.dispatch(runQuery(request(answer())) as never)
  expect(result).toMatchObject({ ok: false, status })
  expect(store.getState().entities.users).toEqual({})
})

test('a cancelled run still stores what it asked for, unless the person signed out meanwhile', async () => {
  const answers: ((answer: Answer) => void)[] = []
  const { store } = setUp(({ latest }) =>
    latest(ask, async task => {
      await task.run(request(new Promise<Answer>(resolve => answers.push(resolve))))
    }),
  )
  store.dispatch(ask('first'))
  store.dispatch(ask('second'))
  answers[0]?.({ status: 200, data: 'iris' })
  await vi.advanceTimersByTimeAsync(0)
  expect(Object.keys(store.getState().entities.users)).toEqual(['iris'])

  store.dispatch(deleteToken())
  answers[1]?.({ status: 200, data: 'noah' })
  await vi.advanceTimersByTimeAsync(0)
  expect(Object.keys(store.getState().entities.users)).toEqual(['iris'])
})

test('what a task asks for beside its work is stored, too, and that it has ended meanwhile is no error', async () => {
  const { promise, resolve } = Promise.withResolvers<Answer>()
  const { store, reported } = setUp(({ every }) => every(ask, task => task.spawn(() => task.run(request(promise)))))
  store.dispatch(ask('a'))
  await vi.advanceTimersByTimeAsync(0)
  resolve({ status: 200, data: 'iris' })
  await vi.advanceTimersByTimeAsync(0)
  expect(Object.keys(store.getState().entities.users)).toEqual(['iris'])
  expect(reported).toEqual([])
})

test('what was written is never laid under an older record, and each write waits for the one before', async () => {
  const { store } = setUp(() => undefined)
  const answers: ((answer: Answer) => void)[] = []
  const query = (changesMyUser: boolean): QueryConfig<Pick<Entities, 'myUser'>> => ({
    call: () => new Promise(resolve => answers.push(resolve)),
    changesMyUser,
    transform: (bio: string) => ({ myUser: { bio } }),
    update: { myUser: (_, next) => next },
  })
  const run = (changesMyUser: boolean) => void store.dispatch(runQuery(query(changesMyUser)) as never)
  const answer = async (place: number, data: string) => {
    answers[place]?.({ status: 200, data })
    await vi.advanceTimersByTimeAsync(0)
    return store.getState().entities.myUser.bio
  }
  for (const changesMyUser of [false, true, true]) run(changesMyUser)
  await vi.advanceTimersByTimeAsync(0)
  expect(answers).toHaveLength(2)

  expect(await answer(1, 'first change')).toBe('first change')
  expect(await answer(0, 'as it was')).toBe('first change')
  expect(await answer(2, 'second change')).toBe('second change')
  // The read began anew before the second change had ended, and so once more.
  expect(await answer(3, 'first change')).toBe('second change')
  expect(await answer(4, 'second change, and more')).toBe('second change, and more')
})

test('of two answers about the person, the one that was asked for first undoes nothing when it comes last', async () => {
  const { store } = setUp(() => undefined)
  const answers: ((answer: Answer) => void)[] = []
  const query: QueryConfig<Pick<Entities, 'myUser'>> = {
    call: () => new Promise(resolve => answers.push(resolve)),
    transform: (isStripeAccountNotValid: boolean) => ({ myUser: { isStripeAccountNotValid } }),
    update: { myUser: (_, next) => next },
  }
  const answer = async (place: number, data: unknown) => {
    answers[place]?.({ status: 200, data })
    await vi.advanceTimersByTimeAsync(0)
    return store.getState().entities.myUser.isStripeAccountNotValid
  }
  for (let reads = 0; reads < 2; reads += 1) void store.dispatch(runQuery(query) as never)
  expect(await answer(1, false)).toBe(false)
  expect(await answer(0, true)).toBe(false)
  // It was asked for anew.
  expect(await answer(2, false)).toBe(false)
})

test('a page that was asked for before a write tells nothing old of the person, but what was not known', async () => {
  const { store } = setUp(() => undefined)
  store.dispatch(updateRecords({ myUser: () => ({ id: 'me' }), users: () => ({ me: { _id: 'me', bio: 'old' } }) }))
  const { promise, resolve } = Promise.withResolvers<Answer>()
  const people = (call: Call, changesMyUser = false): QueryConfig<Pick<Entities, 'users'>> => ({
    call,
    changesMyUser,
    transform: (users: Entities['users']) => ({ users }),
    update: { users: mergeRecords },
  })
  void store.dispatch(runQuery(people(() => promise)) as never)
  const written = { me: { _id: 'me', bio: 'new' } }
  await store.dispatch(runQuery(people(async () => ({ status: 200, data: written }), true)) as never)
  resolve({ status: 200, data: { me: { _id: 'me', bio: 'old', numberOfFollowers: 3 }, rowan: { _id: 'rowan' } } })
  await vi.advanceTimersByTimeAsync(0)
  expect(store.getState().entities.users).toEqual({
    me: { _id: 'me', bio: 'new', numberOfFollowers: 3 },
    rowan: { _id: 'rowan' },
  })
})
