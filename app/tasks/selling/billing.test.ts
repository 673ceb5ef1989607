import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { storage } from '../../device/storage/storage'
import type { ImagesData } from '../../domain/photoSet.ts'
import { groupIntoInvoices, type InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { billingForm, publishQuickListing } from '../../store/selling/billing.ts'
import { dropInvoiceLines, keepInvoiceLine, readInvoiceLines } from '../../store/selling/invoiceLines.ts'
import { selectSubmission } from '../../store/submissions.ts'
import { logOut } from '../../store/users/currentUser.ts'
import { openApp, pointTo } from '../testApp.ts'
import { currentUserWatcher } from '../users/currentUser.ts'
import { quickListingWatcher } from './billing.ts'
import { invoiceLinesWatcher } from './invoiceLines.ts'
import { photo } from './testSelling.ts'

const server = testServer()
beforeEach(() => {
  pointTo(server.url)
  localStorage.clear()
})

const makeLine = (id: string, more: Partial<InvoiceLine> = {}): InvoiceLine => ({
  id,
  groupId: 'Ana',
  label: `Hoya ${id}`,
  amount: 2500,
  quantity: 1,
  ...more,
})

/** The app, started anew. */
async function open(username = 'rowan') {
  const watchers = [invoiceLinesWatcher, quickListingWatcher, currentUserWatcher]
  const { dispatch, getState } = await openApp(server.url, username, watchers)
  const lines = () => getState().invoiceLines.lines
  const type = (...lines: InvoiceLine[]) => lines.forEach(line => dispatch(keepInvoiceLine(line)))
  const look = async () => {
    dispatch(readInvoiceLines())
    await vi.waitFor(() => expect(lines()).toBeDefined())
  }
  const publish = async (imagesData?: ImagesData) => {
    const [invoice] = groupIntoInvoices(lines()!, false)
    dispatch(publishQuickListing({ invoice: invoice!, values: {}, imagesData }))
    const save = () => selectSubmission(billingForm)(getState())
    await vi.waitFor(() => expect(save().isLoading).toBe(false))
    return save().result
  }
  return { dispatch, lines, type, look, publish }
}
const stored = async () => (await storage.keys()).filter(key => key.startsWith('QuickPayPlants_')).length

/** What each invoice bills, the oldest first, and how many there are of its first plant. */
const billed = async () =>
  (await controlOf(server.url).data('listings'))
    .filter(({ privateData, state }) => privateData.lineIds && state === 'published')
    .map(({ privateData, stock }) => [(privateData.lineIds as string[]).join(), stock])

const create = '*own_listings/create_draft'
const unseen: FaultOrder[] = [
  { path: '*own_listings/publish_draft', drop: 'after' },
  { path: '*own_listings/show', status: 500, times: 9 },
]

test.each<[string, FaultOrder[]]>([
  ['refused', [{ path: create, status: 500 }]],
  ['lost on its way', [{ path: create, drop: 'before', times: 9 }]],
  ['taken without an answer', unseen],
  ['cut off before its stock was written', [{ path: '*stock/compare_and_set', status: 500 }]],
])('after a restart an invoice that was %s bills its buyer once', async (_, faults) => {
  const first = await open()
  first.type(makeLine('1'), makeLine('2'))
  await vi.waitFor(async () => expect(await stored()).toBe(2))
  for (const fault of faults) await server.control('POST', 'fail', fault)
  expect(await first.publish()).toBe('failure')
  await server.control('DELETE', 'fail')

  const second = await open()
  await second.look()
  if (second.lines()!.length > 0) expect(await second.publish()).toBe('success')
  await vi.waitFor(async () => expect(await stored()).toBe(0))
  expect(await billed()).toEqual([['1,2', 1]])
})

test('an invoice that is tried again after a restart has the photos of its form, not those of its first draft', async () => {
  const first = await open()
  first.type(makeLine('1'))
  await server.control('POST', 'fail', { path: '*own_listings/publish_draft', status: 400 })
  expect(await first.publish({ selectedPhotos: [], photosToAdd: [photo(7)] })).toBe('failure')
  const invoice = async () =>
    (await controlOf(server.url).data('listings')).find(({ privateData }) => privateData.lineIds)
  expect(await invoice()).toMatchObject({ state: 'draft', imageIds: [expect.any(String)] })

  const second = await open()
  await second.look()
  expect(await second.publish()).toBe('success')
  expect(await invoice()).toMatchObject({ state: 'published', imageIds: [] })
})

test('a plant that was sold after an invoice without an answer gets another invoice', async () => {
  const { type, publish } = await open()
  type(makeLine('1'), makeLine('2'))
  for (const fault of unseen) await server.control('POST', 'fail', fault)
  expect(await publish()).toBe('failure')
  await server.control('DELETE', 'fail')
  type(makeLine('3', { quantity: 4 }))
  expect(await publish()).toBe('success')
  expect(await billed()).toEqual([
    ['1,2', 1],
    ['3', 4],
  ])
})

test('two quick presses bill a buyer once', async () => {
  const { type, publish } = await open()
  type(makeLine('1'))
  await Promise.all([publish(), publish()])
  await vi.waitFor(async () => expect(await stored()).toBe(0))
  expect(await billed()).toEqual([['1', 1]])
})

test.each([0, 300])('two tabs that bill a buyer at once, one of them %i ms later, bill them once', async delayMs => {
  const [one, other] = [await open(), await open()]
  one.type(makeLine('1'))
  await vi.waitFor(async () => expect(await stored()).toBe(1))
  await other.look()
  await server.control('POST', 'fail', { path: create, delayMs, skip: 1 })
  await Promise.all([one.publish(), other.publish()])
  expect(await billed()).toEqual([['1', 1]])
})

test('no line is lost or doubled on a slow device, nor by another tab', async () => {
  const set = storage.set
  const delays = [90, 10, 50, 0, 30]
  vi.spyOn(storage, 'set').mockImplementation(async (...entry) => {
    await new Promise(resolve => setTimeout(resolve, delays.pop()))
    return set(...entry)
  })
  const [one, other] = [await open(), await open()]
  one.type(makeLine('1'), makeLine('2'))
  await one.look()
  other.type(makeLine('3'))
  one.type(makeLine('2', { amount: 900 }), makeLine('4'))
  one.dispatch(dropInvoiceLines([makeLine('1')]))
  expect(one.lines()!.map(({ id }) => id)).toEqual(['2', '4'])
  await vi.waitFor(() => expect(one.lines()).toEqual([makeLine('2', { amount: 900 }), makeLine('3'), makeLine('4')]))
})

test('a line that the device cannot store stays to be billed, and is stored as soon as there is room', async () => {
  const { type, look, lines } = await open()
  vi.spyOn(storage, 'set').mockRejectedValueOnce(new Error('QuotaExceededError'))
  type(makeLine('1'))
  await look()
  type(makeLine('2'))
  await vi.waitFor(async () => expect(await stored()).toBe(2))
  expect(lines()).toEqual([makeLine('1'), makeLine('2')])
})

test('whoever lost their session finds their lines again, and nobody else does; a log-out takes them away', async () => {
  const first = await open()
  first.type(makeLine('1'))
  await vi.waitFor(async () => expect(await stored()).toBe(1))
  first.dispatch(logOut(true))

  const stranger = await open('iris')
  await stranger.look()
  expect(stranger.lines()).toEqual([])
  const again = await open()
  await again.look()
  expect(again.lines()).toEqual([makeLine('1')])
  again.dispatch(logOut())
  await vi.waitFor(async () => expect(await stored()).toBe(0))
})
