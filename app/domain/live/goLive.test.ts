import { expect, test } from 'vitest'
import type { MyUser } from '../records/records.ts'
import type { ShowData } from '../records/showData.ts'
import { checkGoLive } from './goLive.ts'
import { hostReadiness } from './hostReadiness.ts'
import { showMove } from './showMove.ts'

const second = 1000
const start = 1_000_000 * second
const ready: MyUser = {
  id: 'holly',
  protectedData: { address: {} },
  stripeConnected: true,
  isStripeAccountNotValid: false,
}
const unverified = { ...ready, isStripeAccountNotValid: true }
const withoutAccount = { ...ready, stripeConnected: false, isStripeAccountNotValid: undefined }
const beat = (deviceId: string, age: number): ShowData => ({ liveAtWith: { deviceId, liveAt: start - age * second } })

interface Case {
  now?: number
  show?: ShowData
  host?: MyUser
  hasHostLeft?: boolean
  isAgain?: boolean
}
test.each<[string, Case, string]>([
  ['not more than a minute before the start', { now: start - 61 * second }, 'tooEarly'],
  ['from then on', { now: start - 60 * second }, 'ready'],
  ['also late', { now: start + 3_600_000 }, 'ready'],
  ['where no time is known', { now: 0, show: { liveDateTimestamp: undefined } }, 'ready'],
  ['not beside another device', { show: beat('tablet', 80) }, 'onOtherDevice'],
  ['once that has been silent', { show: beat('tablet', 100) }, 'ready'],
  ['once that has left the room', { show: beat('tablet', 80), hasHostLeft: true }, 'ready'],
  ['again from the same device', { show: beat('phone', 5) }, 'ready'],
  ['not without an address', { host: { ...unverified, protectedData: {} } }, 'incomplete'],
  ['not without a payout account', { host: withoutAccount }, 'incomplete'],
  ['not while it is to be verified', { host: unverified }, 'unverified'],
  ['with a finished show only if they mean it', { show: { isFinished: true } }, 'finished'],
  ['with a finished show that they go on with', { show: { isFinished: true }, isAgain: true }, 'ready'],
  ['not before it was read', { host: { ...ready, isStripeAccountNotValid: undefined } }, 'unknown'],
])('a host goes on air %s', (_, { now = start, show, host = ready, hasHostLeft = false, isAgain = false }, kind) => {
  const situation = { show: { liveDateTimestamp: start, ...show }, host, now, deviceId: 'phone', hasHostLeft, isAgain }
  expect(checkGoLive(situation).kind).toBe(kind)
})

test.each<[string, MyUser, string, ShowData, string?]>([
  ['closes where its host has no account', withoutAccount, 'published', {}, 'Close'],
  ['closes where the account is to be verified', unverified, 'published', {}, 'Close'],
  ['is closed once', unverified, 'closed', {}],
  ['waits until its host is known', {}, 'published', {}],
  ['goes on while it is on air', unverified, 'published', { liveAt: start }],
  ['stays as it was once it is over', unverified, 'published', { isFinished: true }],
  ['opens when all is there', ready, 'closed', {}, 'Open'],
  ['opens on air, too', ready, 'closed', { liveAt: start }, 'Open'],
])('a show %s', (_, host, state, publicData, move) => {
  expect(showMove({ state, publicData: { ...publicData } }, hostReadiness(host), start + second)).toBe(move)
})
