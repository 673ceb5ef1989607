import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../services/control/faults.ts'
import { controlOf } from '../../services/controlOf.ts'
import { testServer } from '../../services/testServer.ts'
import type { ListingWrite } from '../domain/listingWrite.ts'
import * as writes from '../store/listingWrites.ts'
import { type Form, selectSave } from '../store/saves.ts'
import { listingWritesWatcher } from './listingWrites.ts'
import { openApp, pointTo } from './testApp.ts'
import { userWatcher } from './user.ts'

const server = testServer()
const { control } = server
beforeEach(() => pointTo(server.url))

/** A photo that is known by its width. */
const photo = (width: number) => {
  const head = Buffer.alloc(33)
  head.write('\x89PNG\r\n\x1a\n', 'latin1')
  head.writeUInt32BE(width, 16)
  head.writeUInt32BE(9, 20)
  const uri = `data:image/png;base64,${head.toString('base64')}`
  return { uri, fileName: `${width}.png`, contentType: 'image/png' }
}

const hoya = (mark: string, more: Partial<ListingWrite> = {}): ListingWrite => ({
  mark,
  values: {
    title: 'Hoya Kerrii 🌱',
    description: 'Lush',
    price: { amount: 2000, currency: 'USD' },
    geolocation: { _sdkType: 'LatLng', lat: 30, lng: -97 },
    publicData: { type: 'sell', genus: 'hoya', species: 'Kerrii', currentAmount: 2000 },
    privateData: { shippingAddressFrom: { street1: '1 Main St', name: 'Rowan' } },
  },
  imagesData: { selectedPhotos: [], photosToAdd: [photo(1), photo(2), photo(3)] },
  primaryImageIndex: 2,
  stockUpdate: { oldTotal: null, newTotal: 3 },
  ...more,
})

async function open(username = 'rowan') {
  const { dispatch, getState } = await openApp(server.url, username, [listingWritesWatcher, userWatcher])
  const save = async (request: ReturnType<typeof writes.createListing | typeof writes.updateListing>) => {
    dispatch(request)
    const outcome = () => selectSave(request.form)(getState())
    await vi.waitFor(() => expect(outcome().isLoading).toBe(false))
    return outcome()
  }
  const formOf = ({ mark }: ListingWrite): Form => ['EditListingOnlyStep', { formId: mark }]
  const publish = (write: ListingWrite, draftId?: string) => save(writes.createListing(write, formOf(write), draftId))
  const saveDraft = (write: ListingWrite) => save(writes.createDraftListing(write, formOf(write)) as never)
  const change = (id: string, write: ListingWrite) => save(writes.updateListing(id, write, formOf(write)))
  return { dispatch, getState, publish, saveDraft, change }
}

/** What has come of a form, with its photos by their widths. */
async function made(mark: string) {
  const { data } = controlOf(server.url)
  const [listings, images, events] = await Promise.all([data('listings'), data('images'), data('events')])
  return listings
    .filter(({ privateData }) => privateData.formId === mark)
    .map(({ id, imageIds, ...listing }) => ({
      id,
      ...listing,
      photos: imageIds.map(image => images.find(one => one.id === image)?.width),
      told: events.filter(event => event.listingId === id).map(({ eventType }) => eventType),
    }))
}

const faults: Record<string, (path: string) => FaultOrder[]> = {
  refused: path => [{ path, status: 500 }],
  'lost on its way': path => [{ path, drop: 'before' }],
  'taken without an answer': path => [{ path, drop: 'after' }],
}
const onSale = { state: 'published', stock: 3, photos: [3, 1, 2], told: ['newListingEventType'] }

test.each(
  ['*images/upload', '*own_listings/create', '*stock/compare_and_set'].flatMap(path =>
    Object.keys(faults).map(kind => [path, kind] as const),
  ),
)('a plant is published once, although %s was %s at first', async (path, kind) => {
  const rowan = await open()
  for (const fault of faults[kind]!(path)) await control('POST', 'fail', fault)
  const first = await rowan.publish(hoya('f1'))
  if (first.result === 'failure') expect(await rowan.publish(hoya('f1'))).toMatchObject({ result: 'success' })
  await vi.waitFor(async () => expect(await made('f1')).toMatchObject([onSale]))
})
