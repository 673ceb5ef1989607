// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../../services/control/faults.ts'
import { testServer } from '../../../services/testServer.ts'
import { fetchConversation, fetchOlderMessages, selectChat } from '../../store/messages/conversation.ts'
import { myMessagesLoaded } from '../../store/messages/inbox.ts'
import { selectUnsent } from '../../store/messages/unsent.ts'
import { deleteToken } from '../../store/session.ts'
import { pointTo } from '../testApp.ts'
import { openChat } from './testChat.ts'

// Nobody waits a quarter of a minute here.
vi.mock(import('../../domain/within.ts'), async original => {
  const { within, ...others } = await original()
  return { ...others, within: (ms, work) => within(ms === 15_000 ? 2_000 : ms, work) }
})

const server = testServer()
const { control } = server
beforeEach(() => pointTo(server.url))

test('messages arrive in their order, newest first in the chat; one that fails stops no other and can be sent again', async () => {
  const { send, ended, shown, arrived, services } = await openChat(server.url)
  await services.fail({ path: '*messages/send', match: 'two', status: 500 })
  for (const text of ['one', 'two', 'three']) send(text)
  const [failed, ...others] = await ended()
  expect([failed?.text, others]).toEqual(['two', []])
  expect(shown().map(({ text }) => text)).toEqual(['three', 'one', expect.anything()])
  send('two', failed)
  expect(await ended()).toEqual([])
  expect((await arrived()).map(({ content }) => content)).toEqual(['one', 'three', 'two'])
  const told = ['one', 'three', 'two'].map(messageContent => ({ eventType: 'NEW_MESSAGE', messageContent }))
  await vi.waitFor(async () => expect(await services.data('events')).toMatchObject(told))
})

const sending = '*messages/send'
const reading = '*messages/query'
test.each<[string, failures: number, ...FaultOrder[]]>([
  ['only its answer gets lost', 0, { path: sending, drop: 'after' }],
  ['it gets lost', 1, { path: sending, drop: 'before' }],
  [
    'its answer gets lost, and nobody can look',
    1,
    { path: sending, drop: 'after' },
    { path: reading, skip: 1, status: 503 },
  ],
  ['it gets lost, and nobody can look', 1, { path: sending, drop: 'before' }, { path: reading, skip: 1, status: 503 }],
])('a message is sent once if %s', async (_, failures, ...faults) => {
  const { send, ended, arrived } = await openChat(server.url)
  for (const fault of faults) await control('POST', 'fail', fault)
  // The chat shows the picture apart from the words.
  const hello = `hello, see ${server.url}/leaf.png there`
  send(hello)
  const left = await ended()
  expect(left).toHaveLength(failures)
  for (const message of left) send(hello, message)
  expect(await ended()).toEqual([])
  // The same words again are another message.
  send(hello)
  expect(await ended()).toEqual([])
  expect((await arrived()).map(({ content }) => content)).toEqual([hello, hello])
})

test('a message that arrives long after it seemed lost is found, by another try as by a look at the inbox', async () => {
  const { dispatch, send, unsent, ended, arrived, services } = await openChat(server.url)
  const late = (content: string) =>
    services.put('message', { order: 'order-purchased', sender: 'iris', content, createdAt: '+1s' })
  await services.fail({ path: sending, drop: 'before', times: 3 })
  send('one')
  send('one', (await ended())[0])
  send('two')
  expect((await ended()).map(({ text }) => text)).toEqual(['one', 'two'])
  await late('one')
  send('one', unsent()[0])
  await vi.waitFor(() => expect(unsent()).toMatchObject([{ text: 'two', hasFailed: true }]))
  await late('two')
  dispatch(myMessagesLoaded('customer', { messagesToView: [], isNewSearch: true, hasNextPage: false, endCursor: 1 }))
  await vi.waitFor(() => expect(unsent()).toEqual([]))
  expect((await arrived()).map(({ content }) => content)).toEqual(['one', 'two'])
})

test('of two messages with the same words, the one that got lost is not taken for the other', async () => {
  const { txId, dispatch, getState, send, unsent, ended, arrived, services } = await openChat(server.url)
  await services.fail({ path: sending, drop: 'before' })
  send('ok')
  send('ok', { id: 'again' })
  const left = await ended()
  expect(left).toMatchObject([{ id: 'ok' }])
  dispatch(fetchConversation(txId))
  await vi.waitFor(() => expect(selectChat(txId)(getState()).isLoading).toBe(false))
  expect(unsent()).toEqual(left)
  send('ok', left[0])
  expect(await ended()).toEqual([])
  expect(await arrived()).toHaveLength(2)
})

test.each([1, 2, 3])('whatever happens on the way, each message arrives once (%i)', async seed => {
  const { send, ended, arrived, services } = await openChat(server.url)
  // The same numbers every time, so that a failure can be repeated.
  let last = seed
  const pick = <T>(choices: readonly T[]) => {
    last = (last * 48_271) % 2_147_483_647
    return choices[last % choices.length]!
  }
  const words = Array.from({ length: 15 }, () => pick(['ok', 'yes', 'thank you']))
  const troubles: readonly FaultOrder[] = [{ drop: 'before' }, { drop: 'after' }, { status: 500 }, { status: 400 }]
  for (const path of [sending, sending, sending, reading]) {
    for (let count = 0; count < 5; count += 1)
      await services.fail({ path, skip: pick([0, 1, 2, 3]), ...pick(troubles) })
  }
  words.forEach((text, place) => send(text, { id: `${place}` }))
  for (let left = await ended(); left.length > 0; left = await ended()) {
    for (const message of left) send(message.text, message)
  }
  expect((await arrived()).map(({ content }) => content).toSorted()).toEqual(words.toSorted())
})

test('a message that gets no answer holds up no other for long, and another try does not send it beside itself', async () => {
  const { txId, dispatch, send, unsent, ended, arrived, services } = await openChat(server.url)
  await services.fail({ path: sending, held: true })
  send('one')
  send('two')
  const [one, ...others] = await ended()
  expect([one?.text, others]).toEqual(['one', []])
  send('one', one)
  expect(await ended()).toHaveLength(1)
  await services.release()
  await vi.waitFor(() => {
    dispatch(fetchConversation(txId))
    expect(unsent()).toEqual([])
  })
  expect((await arrived()).map(({ content }) => content)).toEqual(['two', 'one'])
})

test('what a lost session left waits for the same person, and for nobody else', async () => {
  const { txId, send, unsent, dispatch, getState, services } = await openChat(server.url)
  await services.fail({ path: sending, held: true, status: 401 })
  send('hello')
  await vi.waitFor(() => expect(unsent()).toMatchObject([{ sentAfter: expect.anything() }]))
  dispatch(deleteToken(true))
  const later = { ...getState(), entities: { ...getState().entities, myUser: { id: 'somebody else' } } }
  expect(selectUnsent(txId)(later).outbox).toEqual([])
  expect(Object.values(getState().unsentMessages)).toMatchObject([{ outbox: [{ text: 'hello', hasFailed: true }] }])
  await services.release()
})

test('a long conversation is read page by page, also past messages that say nothing', async () => {
  const { txId, dispatch, getState } = await openChat(server.url)
  const texts = Array.from({ length: 240 }, (_, place) => (place % 50 === 1 ? ' ' : `message ${place}`))
  await control(
    'POST',
    'put',
    texts.map((content, place) => ({
      kind: 'message',
      values: { order: 'order-purchased', sender: 'fern', content, createdAt: `+${place + 1}s` },
    })),
  )
  const count = () => getState().entities.conversations[txId]?.length
  const hasOlder = () => selectChat(txId)(getState()).hasOlder
  dispatch(fetchConversation(txId))
  await vi.waitFor(() => expect([count(), hasOlder()]).toEqual([100, true]))
  dispatch(fetchOlderMessages(txId))
  await vi.waitFor(() => expect([count(), hasOlder()]).toEqual([200, true]))
  dispatch(fetchOlderMessages(txId))
  await vi.waitFor(() => expect([count(), hasOlder()]).toEqual([242, false]))
  expect(getState().entities.conversations[txId]?.[0]?.text).toBe('message 239')
})
