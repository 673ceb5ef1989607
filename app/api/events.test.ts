// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { testServer } from '../../services/testServer.ts'
import { sendLikeEvent, sendListingEvent, sendMessageOpenedEvent, sendNewMessageEvent } from './events.ts'

const server = testServer()
vi.mock('../settings.ts', () => ({
  settings: {
    // A getter, because vi.mock is hoisted and its factory runs while events.ts is imported,
    // before server has a value. The address is read when a report is sent.
    get eventsServiceBaseUrl() {
      return `${server.url}/services/events`
    },
  },
}))

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
// Forgets the recorded calls but keeps the console silent, so that toHaveBeenCalledOnce counts one
// test alone.
beforeEach(() => warn.mockClear())
afterEach(() => vi.unstubAllGlobals())

/**
 * The signs &, =, % and + have a meaning in a form body, so one left unescaped would come back as
 * something else.
 */
const message = 'Half price & free = 100 % + “50¢”?\r\nCafé 🌱\n'

test('what people write reaches the service as they wrote it', async () => {
  await sendNewMessageEvent('t1', 'Rowan & Fern', message)
  await sendMessageOpenedEvent('messageOpenedByCustomerEventType', 't1')
  await sendListingEvent('l1', 'updatePriceListingEventType', { userId: 'u1', oldPriceAmount: 4500 })
  await sendListingEvent('l1', 'newListingEventType')
  const events = (await server.control('GET', 'data/events')) as { id: string; at: string }[]
  // A form body carries text alone, so the number 4500 comes back as '4500'.
  expect(events.map(({ id: _id, at: _at, ...fields }) => fields)).toEqual([
    { transactionId: 't1', eventType: 'NEW_MESSAGE', messageSender: 'Rowan & Fern', messageContent: message },
    { transactionId: 't1', eventType: 'messageOpenedByCustomerEventType' },
    { listingId: 'l1', eventType: 'updatePriceListingEventType', userId: 'u1', oldPriceAmount: '4500' },
    { listingId: 'l1', eventType: 'newListingEventType' },
  ])
  expect(warn).not.toHaveBeenCalled()
})

test.each([
  ['refused', () => server.control('POST', 'fail', { path: '*/api/events', status: 500 })],
  ['unreachable', () => vi.stubGlobal('fetch', () => Promise.reject(new TypeError(`No way to ${server.url}`)))],
])('a report that is %s disturbs nobody, and the log keeps its content to itself', async (_, fail) => {
  await fail()
  await expect(sendLikeEvent('l1', message)).resolves.toBeUndefined()
  expect(warn).toHaveBeenCalledOnce()
  // The stubbed failure has the server's address in its message, so a log of the caught error
  // would match http here.
  expect(String(warn.mock.calls[0])).not.toMatch(/Café|http/)
})
