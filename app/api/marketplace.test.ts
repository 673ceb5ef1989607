// @vitest-environment node
import { setTimeout as pause } from 'node:timers/promises'
import { beforeAll, expect, test, vi } from 'vitest'
import { testServer } from '../../services/testServer.ts'
import type { createMarketplaceClient, MarketplaceClient } from './marketplace.ts'
import type { Token } from './tokenStore.ts'

const server = testServer()
const { control } = server
let create: typeof createMarketplaceClient

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_MARKETPLACE_API_BASE_URL', `${server.url}/services/marketplace`)
  create = (await import('./marketplace.ts')).createMarketplaceClient
})

const tokens = '/services/marketplace/v1/auth/token'
const fail = (fault: object) => control('POST', 'fail', fault)
const pass = (days: number) => control('POST', 'clock', { advance: days * 86_400_000 })

/** The client over a store like that of a phone, which takes its time. */
function setUp() {
  const device: { token: Token | null } = { token: null }
  const client = create({
    getToken: () => pause(5, device.token),
    setToken: async token => void (device.token = await pause(5, token)),
    removeToken: async () => void (device.token = await pause(30, null)),
  })
  const signIn = (name: string) => client.login({ username: `${name}@fernquill.test`, password: 'leaf-and-root' })
  return { client, device, signIn }
}
const emailOf = async (client: MarketplaceClient) => (await client.currentUser.show()).data.data.attributes.email

test('a visitor who starts without a network is served as soon as there is one', async () => {
  const { client } = setUp()
  await fail({ path: tokens, drop: 'before' })
  await expect(client.marketplace.show()).rejects.toThrow()
  expect((await client.marketplace.show()).status).toBe(200)
})

test.each([
  ['fails once', { status: 500, times: 1 }],
  ['fails', { status: 503, times: 2 }],
  ['gets no answer', { drop: 'before', times: 2 }],
])('a session whose renewal %s stays, and the next request renews it', async (_, fault) => {
  const { client, device, signIn } = setUp()
  await signIn('iris')
  await pass(2)
  await fail({ path: tokens, match: 'refresh_token', ...fault })
  const failed = await client.currentUser.show().catch((error: unknown) => error)
  expect(failed).toBeInstanceOf(Error)
  expect(failed).not.toHaveProperty('status')
  expect(device.token?.scope).toBe('user')
  expect(await emailOf(client)).toBe('iris@fernquill.test')
})

test('a session that the platform no longer renews is lost, and reported as refused', async () => {
  const { client, signIn } = setUp()
  await signIn('iris')
  await pass(200)
  await expect(client.currentUser.show()).rejects.toMatchObject({ status: 403 })
  expect((await client.marketplace.show()).status).toBe(200)
})

test('a log-out without a network ends the session here, and leaves the one of whoever signs in right after', async () => {
  const { client, device, signIn } = setUp()
  await signIn('iris')
  await fail({ path: '/services/marketplace/v1/auth/revoke', drop: 'before' })
  const gone = client.logout()
  await signIn('rowan')
  await gone
  expect(await emailOf(client)).toBe('rowan@fernquill.test')
  await client.logout()
  expect(device.token).toBeNull()
})

test('an answer that comes after a log-out does not bring the session back', async () => {
  const { client, device, signIn } = setUp()
  await signIn('iris')
  await pass(2)
  await fail({ path: tokens, match: 'refresh_token', delayMs: 100 })
  const late = client.currentUser.show()
  await pause(50)
  await client.logout()
  await late.catch(() => undefined)
  expect(device.token).toBeNull()
})
