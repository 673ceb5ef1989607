// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import type { FaultOrder } from '../../services/control/faults.ts'
import { testServer } from '../../services/testServer.ts'
import { fetchConversation, fetchOlderMessages, selectChat } from '../store/conversation.ts'
import { deleteToken } from '../store/signIn.ts'
import { selectUnsent } from '../store/unsent.ts'
import { pointTo } from './testApp.ts'
import { openChat } from './testChat.ts'

const server = testServer()
const { control } = server
beforeEach(() => pointTo(server.url))

test('messages arrive in their order, newest first in the chat; one that fails stops no other and can be sent again', async () => {
  const { send, ended, shown, arrived, services } = await openChat(server.url)
  // The fault picks its message by the text, so it hits the second one whatever the timing of the
  // three.
  await services.fail({ path: '*messages/send', match: 'two', status: 500 })
  for (const text of ['one', 'two', 'three']) send(text)
  const [failed, ...others] = await ended()
  expect([failed?.text, others]).toEqual(['two', []])
  // The failed message is not among those shown. The last entry was in the conversation before the
  // test.
  expect(shown().map(({ text }) => text)).toEqual(['three', 'one', expect.anything()])
  // Handing over the failed entry sends that one again. It arrives as the last, after "three",
  // since its place is that of the sending that worked.
  send('two', failed)
  expect(await ended()).toEqual([])
  expect((await arrived()).map(({ content }) => content)).toEqual(['one', 'three', 'two'])
  const told = ['one', 'three', 'two'].map(messageContent => ({ eventType: 'NEW_MESSAGE', messageContent }))
  await vi.waitFor(async () => expect(await services.data('events')).toMatchObject(told))
})

const sending = '*messages/send'
const reading = '*messages/query'
// The number says how many messages are left as failed. With skip: 1 the first reading still works
// and the next gets a 503. So a message that did arrive can count as failed, as in the third row,
// and sending it again must not double it.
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
  // Set only once the chat is open, so that its own readings do not use up the one that is
  // skipped.
  for (const fault of faults) await control('POST', 'fail', fault)
  send('hello')
  const left = await ended()
  expect(left).toHaveLength(failures)
  // The entry goes along with the text. By the text alone, the repeat could not be told from a
  // second "hello", which is sent further down.
  for (const message of left) send('hello', message)
  expect(await ended()).toEqual([])
  // The same words again are another message.
  send('hello')
  expect(await ended()).toEqual([])
  expect((await arrived()).map(({ content }) => content)).toEqual(['hello', 'hello'])
})

test('what a lost session left waits for the same person, and for nobody else', async () => {
  const { txId, send, unsent, dispatch, getState, services } = await openChat(server.url)
  // The 401 is held back, so the session is lost while the message is still on its way.
  await services.fail({ path: sending, held: true, status: 401 })
  send('hello')
  // Once sentAfter is there the sending has begun. Dropping the session earlier would test a
  // message that had only been queued.
  await vi.waitFor(() => expect(unsent()).toMatchObject([{ sentAfter: expect.anything() }]))
  dispatch(deleteToken(true))
  // The same state with another person in it: the selector has to hide the outbox by its owner, as
  // the entry itself stays in the store.
  const later = { ...getState(), entities: { ...getState().entities, myUser: { id: 'somebody else' } } }
  expect(selectUnsent(txId)(later).outbox).toEqual([])
  expect(Object.values(getState().unsentMessages)).toMatchObject([{ outbox: [{ text: 'hello', hasFailed: true }] }])
  await services.release()
})

test('a long conversation is read page by page', async () => {
  const { txId, dispatch, getState } = await openChat(server.url)
  const texts = Array.from({ length: 240 }, (_, place) => `message ${place}`)
  // Each message is one second later than the one before, from +1s to +240s, which makes "message
  // 239" the newest.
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
  // The third page brings the last 42: the 240 put in here and two that the conversation already
  // had. Being the end, it also clears hasOlder.
  await vi.waitFor(() => expect([count(), hasOlder()]).toEqual([242, false]))
  expect(getState().entities.conversations[txId]?.[0]?.text).toBe('message 239')
})
