import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { transit, types } from 'sharetribe-flex-sdk'
import { TimedOut } from '../domain/within.ts'
import { settings } from '../settings.ts'
import { apiGet, apiPost } from './webBackend.ts'

const sent = vi.fn<typeof fetch>()
beforeEach(() => vi.stubGlobal('fetch', sent))
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
  sent.mockReset()
})

const answer = (text: string, type = 'application/json', status = 200) =>
  sent.mockImplementation(
    async () => new Response(text, { status, headers: { 'Content-Type': `${type}; charset=utf-8` } }),
  )
const headersSent = () => (sent.mock.calls[0]?.[1]?.headers ?? {}) as Record<string, string>

test('the session goes along only where it is given, and ids and amounts keep their kind', async () => {
  answer('{}')
  await apiGet('/api/fees')
  expect(sent.mock.calls[0]?.[0]).toBe(`${settings.webBaseUrl}/api/fees?`)
  expect(Object.keys(headersSent())).toEqual(['Content-Type'])

  sent.mockClear()
  const token = { access_token: 'ü=;', scope: 'user' }
  const body = { listingId: new types.UUID('l1'), bidAmount: new types.Money(500, 'USD') }
  await apiPost('/api/bid', body, token)
  const [name, value] = Object.values(headersSent())[1]!.split('=')
  expect(name).toBe(`st-${settings.marketplaceClientId}-token`)
  expect(JSON.parse(decodeURIComponent(value!))).toEqual(token)
  expect(transit.read(sent.mock.calls[0]?.[1]?.body as string)).toEqual(body)
})

test.each([
  ['its own status', '{"status":202,"data":[1]}', { status: 202, data: [1] }],
  ['none', '{"data":[1]}', { status: 200, data: [1] }],
  ['nothing at all', 'null', { status: 200 }],
])('an answer that tells %s', async (_, text, read) => {
  answer(text)
  expect(await apiGet('/api/fees')).toEqual(read)
})

test('a page that stands in for an answer is no success', async () => {
  answer('<html>Sign in to this network</html>', 'text/html')
  expect(await apiGet('/api/fees')).not.toHaveProperty('status')
})

test.each([
  ['{"name":"taken","message":"Name taken"}', 'Name taken', 'taken'],
  ['{"error":{"code":7}}', '{"code":7}', '{"code":7}'],
  ['null', '409', '409'],
  ['<html>', '409', '409'],
])('a refusal with %s tells why, and its status', async (text, toGet, toPost) => {
  answer(text, 'application/json', 409)
  await expect(apiGet('/api/fees')).rejects.toMatchObject({ status: 409, message: toGet })
  await expect(apiPost('/api/bid', {})).rejects.toMatchObject({ status: 409, message: toPost })
})

test('a request without an answer ends after a minute', async () => {
  vi.useFakeTimers()
  sent.mockReturnValue(new Promise(() => {}))
  const ended = expect(apiGet('/api/fees')).rejects.toBeInstanceOf(TimedOut)
  await vi.advanceTimersByTimeAsync(60_000)
  await ended
})
