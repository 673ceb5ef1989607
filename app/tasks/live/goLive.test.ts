import { beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { payoutAccount } from '../../../services/payments/payoutAccount.ts'
import { testServer } from '../../../services/testServer.ts'
import { retryNow } from '../../device/lifecycle/retryLater'
import { enterAsHost, settleShow, type WayIn } from '../../store/live/goLive.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { pointTo } from '../testApp.ts'
import { listingOf, openHost } from './testShow.ts'

const server = testServer()
beforeEach(() => pointTo(server.url))

const accountReads = '*stripe_account/fetch'

async function prepare() {
  const control = controlOf(server.url)
  const liveId = (await control.names()).shows['show-soon']!
  const host = await openHost(server.url)
  const state = async () => (await listingOf(server.url, liveId)).state
  return {
    ...control,
    host,
    liveId,
    state,
    /** The host's account, as the payment provider sees it by now. */
    verify: (status: 'active' | 'inactive') => control.put('user', { payout: payoutAccount(status) }, 'holly'),
    settled: (goal: string) =>
      vi.waitFor(async () => {
        retryNow()
        expect(await state()).toBe(goal)
      }),
    enter: (isPractice = false) =>
      new Promise<WayIn['kind']>(resolve => {
        host.dispatch(enterAsHost(liveId, { isPractice, tell: ({ kind }) => resolve(kind) }))
      }),
  }
}

test.each([
  ['refused', { status: 503 }],
  ['lost', { drop: 'before' }],
  ['carried out without an answer', { drop: 'after' }],
] as const)('a show is closed and opened again by its host being ready, though a try is %s', async (_, fault) => {
  const { host, liveId, fail, verify, settled } = await prepare()
  await verify('inactive')
  await fail({ path: '*own_listings/close', ...fault })
  host.dispatch(settleShow(liveId))
  await settled('closed')
  await verify('active')
  await fail({ path: '*own_listings/open', ...fault })
  host.dispatch(settleShow(liveId))
  await settled('published')
})

test('an account that could not be read closes no show', async () => {
  const { host, liveId, fail, requests, state, verify, settled } = await prepare()
  await fail({ path: accountReads, status: 503, times: 2 })
  host.dispatch(settleShow(liveId))
  await vi.waitFor(async () => {
    retryNow()
    expect((await requests(accountReads)).length).toBeGreaterThan(2)
  })
  expect(await state()).toBe('published')
  await verify('inactive')
  host.dispatch(settleShow(liveId))
  await settled('closed')
})

test('a host comes in by the records of now, and opens a closed show before', async () => {
  const { host, fail, put, state, verify, enter } = await prepare()
  host.dispatch(getCurrentUser())
  expect(await enter()).toBe('tooEarly')
  expect(await enter(true)).toBe('ready')
  // From another device.
  await put('listing', { state: 'closed', publicData: { liveDate: '+30s' } }, 'show-soon')
  await fail({ path: '*own_listings/open', status: 503 })
  expect(await enter()).toBe('failed')
  expect(await state()).toBe('closed')
  expect(await enter()).toBe('ready')
  expect(await state()).toBe('published')
  await verify('inactive')
  expect(await enter()).toBe('unverified')
  await fail({ path: '*own_listings/show', status: 503 })
  expect(await enter()).toBe('failed')
  // It may have been verified since; nobody is sent to do it again.
  await fail({ path: accountReads, status: 503, times: 2 })
  expect([await enter(), await enter(true)]).toEqual(['failed', 'failed'])
})
