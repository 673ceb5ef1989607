import { expect, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { type Outgoing, selectUnsent, sendNewMessage } from '../../store/messages/unsent.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'
import { openApp } from '../testApp.ts'
import { conversationWatcher } from './conversation.ts'

/** The chat of a paid order, as its buyer has it. */
export async function openChat(url: string) {
  const services = controlOf(url)
  const txId = (await services.names()).orders['order-purchased']!
  const { dispatch, getState } = await openApp(url, 'iris', [conversationWatcher])
  const myId = selectCurrentUserId(getState())
  const send = (text: string, more: Partial<Outgoing> = {}) =>
    dispatch(sendNewMessage(txId, myId, { id: text, text, photos: [], ...more }))
  const unsent = () => selectUnsent(txId)(getState()).outbox
  /** Nothing is on its way any more; gives what did not get there. */
  const ended = () =>
    vi.waitFor(() => {
      expect(unsent().filter(({ hasFailed }) => !hasFailed)).toEqual([])
      return unsent()
    })
  const arrived = async () =>
    (await services.data('messages')).filter(one => one.orderId === txId && one.senderId === myId).slice(1)
  const shown = () => (getState().entities.conversations[txId] ?? []).filter(({ user }) => user._id === myId)
  return { txId, myId, dispatch, getState, send, unsent, ended, arrived, shown, services }
}
