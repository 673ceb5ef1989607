// @vitest-environment node
import { once } from 'node:events'
import { expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { controlOf } from '../controlOf.ts'
import { startServices } from '../server.ts'
import { createClient } from '../testing.ts'
import { testServer } from '../testServer.ts'
import { testDevices } from './testDevices.ts'

const server = testServer()
const { connect, join } = testDevices(server)
const control = () => controlOf(server.url)
/**
 * Presence keeps a list under each key. This matches a list of exactly one entry that has at least
 * these words.
 */
const entry = (words: object) => [expect.objectContaining(words)]

test('a broadcast reaches all on its channel, its speaker only if they ask for it', async () => {
  const host = await join({ broadcast: { self: true, ack: true } })
  const viewer = await join()
  // This shares the viewer's client, so one socket carries two channels and only the topic can
  // keep them apart.
  const elsewhere = await join({ client: viewer.client, topic: 'another-show' })
  expect(await host.say('chat', { message: 'Grüße 🌱' })).toBe('ok')
  // The viewer did not ask for its own broadcasts, so "hello" is missing from what it hears below,
  // while the host hears it.
  await viewer.say('chat', { message: 'hello' })
  await control().broadcast('a-show', 'note', { message: 'Back at nine' })

  const fromHost = ['chat', { message: 'Grüße 🌱' }]
  const fromTest = ['note', { message: 'Back at nine' }]
  await vi.waitFor(() => expect(host.heard).toEqual([fromHost, ['chat', { message: 'hello' }], fromTest]))
  await vi.waitFor(() => expect(viewer.heard).toEqual([fromHost, fromTest]))
  expect(elsewhere.heard).toEqual([])
})

test('who is there shows by key until they leave or their connection ends', async () => {
  const host = await join({ presence: { key: 'holly' } })
  await host.channel.track({ isHost: true })
  // "toString" is also a name that plain objects inherit, so a careless look-up would find
  // something under it before anybody tracks. The second viewer names no key and gets a random
  // one.
  const viewers = [await join({ presence: { key: 'toString' } }), await join()]
  // Both say they are iris and still count as two, since presence goes by key and not by user:
  // with holly that makes three.
  for (const { channel } of viewers) await channel.track({ userId: 'iris' })
  await vi.waitFor(() => expect(Object.keys(host.present())).toHaveLength(3))
  expect(viewers[0]!.present()).toMatchObject({ holly: entry({ isHost: true }) })

  await host.channel.track({ isHost: true, title: 'Aroids' })
  // The list must still have one entry, so tracking again replaces what was said before instead of
  // adding to it.
  await vi.waitFor(() => expect(viewers[1]!.present().holly).toEqual(entry({ title: 'Aroids' })))
  // Two ways out: untrack removes the entry of a device that stays joined, while disconnect closes
  // the socket, whose close event removes its members.
  await viewers[0]!.channel.untrack()
  await viewers[1]!.client.disconnect()
  await vi.waitFor(() => expect(Object.keys(host.present())).toEqual(['holly']))
})

test('a refused device joins when it tries again', async () => {
  await control().fail({ method: 'JOIN', path: 'a-show' })
  const { states } = await join()
  // The join helper returns at the first state, before the client has tried again. The order is
  // used up by then, so the second try succeeds.
  expect(states).toEqual(['CHANNEL_ERROR'])
  await vi.waitFor(() => expect(states).toEqual(['CHANNEL_ERROR', 'SUBSCRIBED']))
})

test('a broadcast can be swallowed, come late, or arrive without its speaker hearing so', async () => {
  const bidder = await join({ broadcast: { self: true, ack: true } })
  // With ack on, sending waits for the reply, here for 300 ms at most, and then gives "timed out".
  const bid = (amount: number) => bidder.say('auctions', { amount }, 300)
  const fault = { method: 'WS', path: 'a-show' }
  // Without delay or drop the bid is swallowed: say returns false before it sends. With "after",
  // the bid goes out and only the reply is left out. The delay of 100 ms stays well under the 300
  // ms that a bid waits.
  await control().fail({ ...fault, match: '"amount":5' })
  await control().fail({ ...fault, match: '"amount":6', drop: 'after' })
  await control().fail({ ...fault, match: '"amount":7', delayMs: 100 })

  expect(await Promise.all([5, 6, 7, 8].map(bid))).toEqual(['timed out', 'timed out', 'ok', 'ok'])
  const amounts = bidder.heard.flatMap(([, payload]) => Object.values(payload))
  expect(amounts.toSorted()).toEqual([6, 7, 8])
  // All four bids leave together, but 7 waits 100 ms on the server, so 8 overtakes it.
  expect(amounts.at(-1)).toBe(7)
})

test('when a channel fails, all who are there join it again', async () => {
  const [host, viewer] = [await join(), await join()]
  const elsewhere = await join({ client: viewer.client, topic: 'another-show' })
  await host.channel.track({ isHost: true })
  await control().channelError('a-show')
  for (const { states } of [host, viewer])
    await vi.waitFor(() => expect(states).toEqual(['SUBSCRIBED', 'CHANNEL_ERROR', 'SUBSCRIBED']))
  // This channel runs over the viewer's socket, so a single subscription shows that only the
  // channel failed and the connection held.
  expect(elsewhere.states).toEqual(['SUBSCRIBED'])
  // The host joined again but did not track again, so its old entry must be gone.
  await vi.waitFor(() => expect(viewer.present()).toEqual({}))
  await host.say('chat', {})
  await vi.waitFor(() => expect(viewer.heard).toHaveLength(1))
})

test('connections break for all, for one person, and with fresh data', async () => {
  const { users } = await control().names()
  // Each has a client and so a socket of its own; otherwise cutting off iris would take noah
  // along.
  const [iris, noah] = [await join(), await join()]
  await iris.channel.track({ userId: users.iris })
  await noah.channel.track({ userId: users.noah })
  await control().cutOff('iris')
  await vi.waitFor(() => expect(iris.states).toEqual(['SUBSCRIBED', 'CHANNEL_ERROR', 'SUBSCRIBED']))
  expect(noah.states).toEqual(['SUBSCRIBED'])

  // The clients try again every 20 ms, so being back no sooner than 400 ms after the cut means
  // that the earlier tries were turned away.
  const since = Date.now()
  await control().cut(400)
  await vi.waitFor(() => expect(noah.states.at(-1)).toBe('CHANNEL_ERROR'))
  await vi.waitFor(() => expect(noah.states.at(-1)).toBe('SUBSCRIBED'))
  expect(Date.now() - since).toBeGreaterThanOrEqual(400)

  // The length is the index of the next state, so the check looks at the first thing that happens
  // after the reset.
  const before = noah.states.length
  await control().reset()
  await vi.waitFor(() => expect(noah.states[before]).toBe('CHANNEL_ERROR'))
})

test('a device that falls silent is taken for lost, and open connections do not keep the server', async () => {
  // A server of its own, on whatever port is free, because this test shortens the permitted
  // silence and closes the server at the end.
  const { url, close } = await startServices({ port: 0, silentMs: 300 })
  const silent = await join({ client: connect({ url }) })
  // A heartbeat every 100 ms restarts the timer of 300 ms before it runs out, though this device
  // says nothing else.
  const awake = await join({ client: connect({ url, heartbeatIntervalMs: 100 }) })
  await vi.waitFor(() => expect(silent.states).toContain('CHANNEL_ERROR'))
  expect(awake.states).toEqual(['SUBSCRIBED'])
  await close()
  await vi.waitFor(() => expect(awake.states).toContain('CHANNEL_ERROR'))
})

test('the log tells what was said on a show, joined or not, and nothing of the free topics', async () => {
  const { users } = await control().names()
  const viewer = await join()
  // The log finds the speaker's name through the userId in their presence entry, so only the line
  // of this viewer carries a user.
  await viewer.channel.track({ userId: users.iris })
  await viewer.say('chat', { message: 'joined' })
  const client = connect()
  const outside = client.channel('a-show')
  expect(await outside.httpSend('chat', { message: 'outside' })).toEqual({ success: true })
  // Sending on a channel that was not joined falls back to HTTP, and the client warns of it on the
  // console.
  vi.spyOn(console, 'warn').mockReturnValueOnce()
  expect(await outside.send({ type: 'broadcast', event: 'chat', payload: { message: 'early' } })).toBe('ok')
  expect(viewer.heard).toHaveLength(2)

  for (const topic of ['video:a-show', 'rtm:a-show', 'practice-a-show']) {
    const [one, other] = [await join({ topic }), await join({ topic })]
    await one.say('offer', {})
    // A line would be logged before the broadcast goes out, so once the other has heard it, a
    // wrong line would already be in the log.
    await vi.waitFor(() => expect(other.heard).toHaveLength(1))
  }
  const said = (await control().requests('*')).filter(({ method }) => method === 'WS')
  const line = (message: string, more = {}) => ({
    path: 'a-show',
    body: { event: 'chat', payload: { message } },
    status: 200,
    ...more,
  })
  // Lists match only at equal length, so one line from a free topic would fail this.
  expect(said).toMatchObject([line('joined', { user: 'iris' }), line('outside'), line('early')])
})

test('pages of other machines get no connection, and a broken message costs only its own', async () => {
  const address = `${server.url}/services/realtime/realtime/v1/websocket`
  const viewer = await join()
  for (const [origin, outcome] of [
    ['http://localhost:8081', 'open'],
    ['https://example.com', 'error'],
  ] as const) {
    const socket = new WebSocket(address, { origin })
    await Promise.race([once(socket, outcome), once(socket, 'close').then(() => expect.fail(origin))])
    if (outcome === 'error') continue
    // The server runs in this process and prints the parse error of "nonsense" before it
    // terminates the socket.
    vi.spyOn(console, 'error').mockReturnValueOnce()
    socket.send('nonsense')
    await once(socket, 'close')
  }
  expect(viewer.states).toEqual(['SUBSCRIBED'])
})

test('the services stand in for the host of the staged show until a device of hers is there', async () => {
  const { listings, users } = await control().names()
  const show = listings['show-on-air']!
  const seen = async () => {
    const [room, video] = [await join({ topic: show }), await join({ topic: `video:${show}` })]
    // Drops the keys and keeps the entries, one list for the room and one for the video.
    const present = () => [room, video].map(({ present }) => Object.values(present()).flat())
    const film = `${server.url}/services/media/reviews/film.mp4`
    const host = { isHost: true, userId: users.holly, displayName: 'holly' }
    await vi.waitFor(() => expect(present()).toMatchObject([[host], [{ isBroadcaster: true, film }]]))
    return present
  }

  const first = await seen()
  const host = await join({ topic: show })
  await host.channel.track({ isHost: true, userId: users.holly })
  await vi.waitFor(() => expect(first()).toEqual([entry({ userId: users.holly }), []]))
  expect(first()[0]).not.toEqual(entry({ displayName: 'holly' }))

  await control().reset()
  const second = await seen()
  const now = Date.now()
  const { client, signIn } = createClient(server.url)
  await signIn('holly')
  await client.ownListings.update({ id: show, publicData: { liveAt: now, liveAtWith: { liveAt: now, deviceId: 'a' } } })
  await vi.waitFor(() => expect(second()).toEqual([[], []]))
})
