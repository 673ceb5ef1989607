// @vitest-environment node
import { RealtimeClient } from '@supabase/realtime-js'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { controlOf } from '../controlOf.ts'
import { createShopper } from '../shopper.ts'
import type { TestDocument } from '../testing.ts'
import { testServer } from '../testServer.ts'

const server = testServer()
const control = () => controlOf(server.url)

let ids: Awaited<ReturnType<ReturnType<typeof controlOf>['names']>>
let liveId: string
beforeEach(async () => {
  ids = await control().names()
  liveId = ids.shows['show-on-air']!
})

type Event = [event: string, payload: Record<string, unknown>]
const clients: RealtimeClient[] = []
// Splicing empties the shared list as it hands the clients over, so the next test does not
// disconnect them again.
afterEach(() => Promise.all(clients.splice(0).map(client => client.disconnect())))

/** A device in the show: what it hears, and how it speaks. */
const enter = async () => {
  const client = new RealtimeClient(`${server.url}/services/realtime/realtime/v1`, { params: { apikey: 'any' } })
  clients.push(client)
  // With acknowledgement on, an awaited `say` resolves after the server has answered. The tests
  // rely on this to keep bids and chat lines in order.
  const channel = client.channel(liveId, { config: { broadcast: { ack: true } } })
  const heard: Event[] = []
  // The listener is attached before subscribing, so that no broadcast slips by in between.
  channel.on('broadcast', { event: '*' }, ({ event, payload }) => heard.push([event, payload as Event[1]]))
  await new Promise(joined => channel.subscribe(joined))
  const say = (event: string, payload: object) =>
    channel.send({ type: 'broadcast', event, payload: { createdAt: new Date().toISOString(), ...payload } })
  return { heard, say }
}

interface RoomData {
  readonly listings: readonly Record<string, unknown>[]
  readonly soldListings: readonly object[]
  readonly chat: readonly { readonly message: string }[]
  readonly [more: string]: unknown
}
/** Asks the live service as the app does. */
const ask = async (operation: string, body: object) => {
  // `liveId` comes before the spread, so a body with its own `liveId` would win. An undefined
  // field is dropped by `JSON.stringify`, which is how `roomFor()` asks without a user.
  const response = await fetch(`${server.url}/services/live/api/live/${operation}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ liveId, ...body }),
  })
  // The body is read as JSON whatever the status, so refusals have to answer in JSON too.
  return { status: response.status, data: (await response.json()) as RoomData }
}
const roomFor = async (username?: string) =>
  (await ask('get-live-data', { userId: username && ids.users[username] })).data
const plantFor = async (name: string, username?: string) =>
  (await roomFor(username)).listings.find(({ listingId }) => listingId === ids.listings[name])

/** By post, if the show has nothing else under way to the buyer. */
const buy = async (shopper: Awaited<ReturnType<typeof createShopper>>, name: string, amount = '12.50') =>
  shopper.requestPayment({ listingId: ids.listings[name], amount, more: { isLive: true }, kept: { liveId } })

test('a sale is told once it is paid, however often it is recorded, and the next plant comes along for little', async () => {
  const [viewer, noah] = [await enter(), await createShopper(server.url, 'noah')]
  const sale = { listingId: ids.listings['live-small'], userId: ids.users.noah, buyerDisplayName: 'noah' }
  const { id, intent } = await buy(noah, 'live-small')
  // While noah's payment is open, the piece he holds still counts for him, so he sees 2 and iris
  // sees 1.
  expect([await plantFor('live-small', 'noah'), await plantFor('live-small', 'iris')]).toMatchObject([
    { quantity: 2 },
    { quantity: 1 },
  ])
  // The order exists but is unpaid, so recording the sale is refused with a conflict.
  expect((await ask('sell-listing', sale)).status).toBe(409)

  await noah.confirm(intent)
  await noah.take(id, 'confirm-payment')
  const soldListings = [{ listingId: sale.listingId, shippingCost: 12.5 }]
  expect((await roomFor('noah')).soldListings).toEqual(soldListings)
  // The loop runs once for each letter of the word, so the sale is recorded five times. Each
  // answer is the same, and the viewer still hears a single message.
  for (const _ of 'twice') expect((await ask('sell-listing', sale)).data).toEqual({ soldListings })
  // Broadcasts arrive on their own time over the socket, hence the waiting instead of a direct
  // check.
  await vi.waitFor(() => expect(viewer.heard).toHaveLength(1))
  const news = { listingId: sale.listingId, type: 'update', quantity: 1, buyerDisplayName: 'noah', title: /Krohniana/ }
  expect(viewer.heard).toMatchObject([['listings', { ...news, title: expect.stringMatching(news.title) }]])
  expect(await plantFor('live-small')).toMatchObject({ quantity: 1, isPinned: true, buyerDisplayName: 'noah' })

  // Of the 2300, 300 is the shipping of 3.00 passed here.
  expect((await buy(noah, 'live-small-2', '3')).attributes.payinTotal.amount).toBe(2300)
})

test('an auction ends by itself: first its winner is named, whose order goes on at the price of the bid', async () => {
  const [host, viewer] = [await enter(), await enter()]
  const [iris, noah] = [await createShopper(server.url, 'iris'), await createShopper(server.url, 'noah')]
  const listingId = ids.listings['live-auction']!
  // Gives the order on success and the bare status otherwise, so that one helper serves both kinds
  // of expectation.
  const shell = async (by: typeof iris, shippingRate: object) => {
    const parties = { customerId: ids.users[by === iris ? 'iris' : 'noah'], providerId: ids.users.holly }
    const { status, data } = await by.ask('init-shell-bid', { liveId, listingId, ...parties, shippingRate })
    return status === 200 ? (data as TestDocument).data : status
  }
  const rate = { object_id: 'usps_priority', amount: '12.50' }
  expect(await shell(iris, {})).toBe(400)
  const order = await shell(iris, rate)
  expect(order).toMatchObject({ attributes: { lastTransition: 'transition/initial-bid' } })
  // Asking again before the end changes the rate on the same order instead of opening a second
  // one. The 22.00 chosen here is what the winner pays further down.
  expect(await shell(iris, { ...rate, object_id: 'ups_ground', amount: '22.00' })).toMatchObject({
    id: (order as { id: object }).id,
  })

  // This runs on real time: 400 ms until the end and another 1000 in which late bids may arrive.
  // The wait for the outcome therefore has a limit of 5000, well above the 1400 needed.
  const finishedAt = Date.now() + 400
  const bid = (username: string, bidAmount: number) =>
    viewer.say('auctions', {
      type: 'bid',
      listingId,
      bidAmount,
      userId: ids.users[username],
      displayName: username,
      bidTimestamp: Date.now(),
    })
  await host.say('auctions', { type: 'start', listingId, finishedAt })
  // The plant's own data goes along because the auction keeps this message as its picture of the
  // plant. `type` and `finishedAt` follow the spread so that they override what the plant carries.
  await host.say('listings', { ...(await plantFor('live-auction')), type: 'start-auction', finishedAt })
  await bid('noah', 30)
  await bid('iris', 40)
  // Drops the host's two opening messages, so that what is counted next comes from the services
  // alone.
  viewer.heard.length = 0
  // Nobody asks for anything meanwhile.
  await vi.waitFor(() => expect(viewer.heard).toHaveLength(2), 5000)
  const outcome = { type: 'end-auction', listingId, price: 4000, quantity: 0, buyerDisplayName: 'iris' }
  expect(viewer.heard).toMatchObject([
    ['auctions', { type: 'end', listingId, userId: ids.users.iris, bidAmount: 40 }],
    ['listings', outcome],
  ])
  const { bids, soldListings, listings } = await roomFor('iris')
  // The plant is still on screen, so the winner's line is appended to the bids that were shown.
  expect(bids).toMatchObject([{ bidAmount: 30 }, { bidAmount: 40 }, { type: 'end', userId: ids.users.iris }])
  expect(soldListings).toEqual([{ listingId, shippingCost: 22 }])
  expect(listings).toContainEqual(expect.objectContaining(outcome))
  // Too late to choose another rate.
  const won = await shell(iris, rate)
  // The total is 4000 for the bid plus 2200 for the rate chosen before the end; the 12.50 asked
  // for just now has no effect.
  expect(won).toMatchObject({
    id: (order as { id: object }).id,
    attributes: { payinTotal: { amount: 6200 }, payoutTotal: { amount: 3500 } },
  })
  // The auction is over and noah did not win it, so he gets no order.
  expect(await shell(noah, rate)).toBe(400)
})

test('a winner whose order never reached the services gets it all the same, with the rate chosen then', async () => {
  const [host, iris] = [await enter(), await createShopper(server.url, 'iris')]
  const listingId = ids.listings['live-auction']!
  const finishedAt = Date.now() + 60_000
  await host.say('listings', { type: 'start-auction', listingId, finishedAt })
  // No `bidTimestamp` is sent, so the time at which the services hear the bid stands in for it.
  await host.say('auctions', { type: 'bid', listingId, bidAmount: 40, userId: ids.users.iris })
  // The auction ends 61 seconds after the start, grace included, so 62 is enough to have its step
  // run.
  await control().advance(62_000)
  // The sale is recorded although she never chose a rate, with a shipping cost of 0 until she
  // does.
  expect((await roomFor('iris')).soldListings).toEqual([{ listingId, shippingCost: 0 }])
  // Nothing is on its way to her yet, so that this is no second parcel.
  const first = await buy(iris, 'live-small')
  await iris.confirm(first.intent)
  await iris.take(first.id, 'confirm-payment')

  const parties = { customerId: ids.users.iris, providerId: ids.users.holly }
  // This comes after the end, and the rate has no amount. A paid parcel from the show is under way
  // to her by now, so shipping costs the flat 3.00: 4000 for the bid and 300 make 4300.
  const wish = { liveId, listingId, ...parties, shippingRate: { object_id: 'ups_ground' } }
  const { id, attributes } = ((await iris.ask('init-shell-bid', wish)).data as TestDocument).data
  expect(attributes).toMatchObject({
    lastTransition: 'transition/request-payment-after-bid',
    payinTotal: { amount: 4300 },
    protectedData: { shippingRateId: 'ups_ground', shippingFlatRate: '3.00' },
  })
  // The existing order's id is passed, so the payment continues the winner's order. The single
  // charge of 4300 checked below shows that bid and shipping are paid together.
  const { intent } = await iris.requestPayment({ id: id.uuid, rate: null, amount: '3.00' })
  await iris.confirm(intent)
  await iris.take(id.uuid, 'confirm-payment')
  expect(await control().boughtBy('iris')).toContainEqual(expect.objectContaining({ id: id.uuid, charges: [4300] }))
})

test('viewers hear of plants that are taken down, and of those that can be bought again', async () => {
  const [viewer, noah, holly] = [
    await enter(),
    await createShopper(server.url, 'noah'),
    await createShopper(server.url, 'holly'),
  ]
  const [small, large, unsaved] = ['live-small', 'live-large', 'live-small-2'].map(name => ids.listings[name])
  await buy(noah, 'live-large')
  // Sixteen minutes are enough for noah's unpaid order to lapse, which frees the plant and causes
  // the update with quantity 1.
  await control().advance(16 * 60_000)
  await holly.client.ownListings.close({ id: small })
  // The plant is taken out of the room before its listing is closed. Viewers hear of the closing
  // nonetheless, so that news must not depend on the room still listing the plant.
  await ask('save-listing', { listing: { type: 'delete', liveId, listingId: unsaved } })
  await holly.client.ownListings.close({ id: unsaved })
  await vi.waitFor(() => expect(viewer.heard).toHaveLength(3))
  expect(viewer.heard).toMatchObject([
    ['listings', { type: 'update', listingId: large, quantity: 1 }],
    ['listings', { type: 'delete', listingId: small }],
    ['listings', { type: 'delete', listingId: unsaved }],
  ])
  // Its host's last word about it comes late.
  await ask('save-listing', { listing: { type: 'unpin', liveId, listingId: small } })
  // Saving a plant must not bring it back into the room once its listing is closed.
  expect(await plantFor('live-small')).toBeUndefined()
})

test('who comes later finds what was said, but for those who were muted or blocked', async () => {
  const host = await enter()
  const line = (username: string, message: string, type = 'user') =>
    host.say('chat', { type, message, userId: ids.users[username] })
  // The show may already hold chat lines, so the check below looks at those added after this
  // count.
  const before = (await roomFor()).chat.length
  for (const operation of ['mute-user', 'block-user']) {
    const userId = ids.users[operation === 'mute-user' ? 'moss' : 'reed']
    await ask(operation, { userId })
    await line(operation === 'mute-user' ? 'moss' : 'reed', 'unheard')
  }
  expect(await roomFor()).toMatchObject({
    mutedUsers: [{ user_id: ids.users.moss }],
    blockedUsers: [{ user_id: ids.users.reed }],
  })
  // The same operation a second time lifts the mute, so the next lines of moss are kept.
  await ask('mute-user', { userId: ids.users.moss })
  await line('moss', 'heard')
  // A pinned line replaces `pinnedChat` and is not added to the chat, which is why 'heard' appears
  // there once.
  await line('moss', 'heard', 'pinned')
  // A chat type that is not known leaves no trace in the room.
  await host.say('chat', { type: 'dance', message: 'no line' })
  const { chat, pinnedChat, mutedUsers } = await roomFor()
  expect(chat.slice(before).map(({ message }) => message)).toEqual(['heard'])
  expect([pinnedChat, mutedUsers]).toMatchObject([{ message: 'heard' }, []])
  await host.say('chat', { type: 'unpin', liveId })
  // The field is set to undefined when unpinned and so is missing from the JSON answer.
  expect(await roomFor()).not.toHaveProperty('pinnedChat')

  for (let count = 0; count < 201; count++) await line('iris', `${count}`)
  const kept = (await roomFor()).chat
  // The chat keeps its last 200 lines: with 201 new ones, '0' and everything older fall out, and
  // '1' is the oldest left.
  expect([kept.length, kept[0]!.message]).toEqual([200, '1'])
})

test('of the plants that a host saves only one is pinned', async () => {
  const listing = { ...(await plantFor('live-large')), type: 'pin', isPinned: true }
  await ask('save-listing', { listing })
  // Another plant was pinned until now, so saving this one as pinned has to clear that mark.
  expect((await roomFor()).listings.filter(({ isPinned }) => isPinned)).toEqual([listing])
  await ask('save-listing', { listing: { ...listing, type: 'delete' } })
  expect(await plantFor('live-large')).toBeUndefined()
  // The id belongs to a listing that is no show, so looking it up ends in not found.
  expect((await ask('save-listing', { listing: { ...listing, liveId: ids.listings.single } })).status).toBe(404)
})
