// @vitest-environment node
import { beforeAll, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import type { Kind, Kinds } from '../../../services/records.ts'
import { createClient } from '../../../services/testing.ts'
import { testServer } from '../../../services/testServer.ts'
import type { MarketplaceClient } from '../../api/marketplace.ts'
import type { TokenStore } from '../../api/tokenStore.ts'
import { questionForm, sendMessageForListingInformation } from '../../store/messages/askListingInformation.ts'
import { createAppStore } from '../../store/store.ts'
import { selectSubmission } from '../../store/submissions.ts'
import type { askListingInformationWatcher } from './askListingInformation.ts'

const server = testServer()
const { control } = server
let watcher: typeof askListingInformationWatcher

beforeAll(async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICES_URL', server.url)
  watcher = (await import('./askListingInformation.ts')).askListingInformationWatcher
}, 60_000)

const question = 'Is it rooted?'

async function setUp() {
  const { client, signIn } = createClient(server.url)
  await signIn('noah')
  const services = { client: client as unknown as MarketplaceClient, tokenStore: {} as TokenStore }
  const { dispatch, getState } = createAppStore([watcher], services, () => {})
  const { users, listings } = (await control('GET', 'names')) as Record<'users' | 'listings', Record<string, string>>

  const press = (message = question) => dispatch(sendMessageForListingInformation(listings.single!, message))
  const save = () => selectSubmission(questionForm(listings.single!))(getState())
  const result = async () => {
    await vi.waitFor(() => expect(save().isLoading).toBe(false))
    return save().result
  }
  const stored = async <K extends Kind>(kind: K): Promise<Kinds[K][]> => await control('GET', `data/${kind}`)
  /** What the seller got: a list of messages for each order. */
  const asked = async () => {
    const messages = await stored('messages')
    const orders = (await stored('orders')).filter(({ customerId }) => customerId === users.noah)
    return orders.map(({ id }) => messages.filter(({ orderId }) => orderId === id).map(({ content }) => content))
  }
  return { press, result, asked, stored, getState }
}

test('a question opens an order, and its seller hears of it once; a second one goes on in the same', async () => {
  const { press, result, asked, stored, getState } = await setUp()
  press()
  press()
  expect(await result()).toBe('success')
  expect(await asked()).toEqual([[question]])
  const [order] = Object.values(getState().entities.bookings)
  expect(order).toMatchObject({
    attributes: { lastTransition: 'transition/enquire' },
    listingTitle: 'Monstera Mint 🌱',
    listingCoverUrl: expect.stringContaining('/images/'),
    startAt: expect.stringMatching(/Z$/),
  })
  expect(getState().entities.conversations[order!._id]).toMatchObject([{ text: question, user: { name: 'Noah K' } }])
  await vi.waitFor(async () =>
    expect(await stored('events')).toMatchObject([{ transactionId: order!._id, eventType: 'transition/enquire' }]),
  )

  press('And how tall?')
  expect(await result()).toBe('success')
  expect(await asked()).toEqual([[question, 'And how tall?']])
})

const initiate = '*transactions/initiate'
const send = '*messages/send'
const look = '*transactions/query'

test.each<[string, ...FaultOrder[]]>([
  ['is refused', { path: initiate, status: 500 }],
  ['opened an order without telling', { path: initiate, drop: 'after' }],
  ['opened an order and was not sent', { path: send, status: 500 }],
  ['was lost on its way', { path: send, drop: 'before' }],
  [
    'was sent without telling, and nobody can look',
    { path: send, drop: 'after' },
    { path: look, skip: 1, status: 500 },
  ],
])('a question that %s is asked once when it is sent again', async (_, ...faults) => {
  const { press, result, asked } = await setUp()
  for (const fault of faults) await control('POST', 'fail', fault)
  press()
  expect(await result()).toBe('failure')
  press()
  expect(await result()).toBe('success')
  expect(await asked()).toEqual([[question]])
})

test('a question whose answer got lost has been asked', async () => {
  const { press, result, asked } = await setUp()
  await control('POST', 'fail', { path: send, drop: 'after' })
  press()
  expect(await result()).toBe('success')
  expect(await asked()).toEqual([[question]])
})

test('who asks the same once more the next day means it', async () => {
  const { press, result, asked, stored } = await setUp()
  press()
  await result()
  const { id } = (await stored('messages')).find(({ content }) => content === question)!
  await control('POST', 'put', { kind: 'message', id, values: { createdAt: '-1d' } })
  press()
  expect(await result()).toBe('success')
  expect(await asked()).toEqual([[question, question]])
})
