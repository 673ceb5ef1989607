/*
 * Keeps the text being typed to the other side of one order in the store and turns it into an
 * outgoing message. Typing and sending both go through dispatch, and a send ends by storing an
 * empty draft.
 */
import { useDispatch } from 'react-redux'
import { now } from '../../device/clock'
import { maskContactDetails } from '../../domain/messages/contactMasking.ts'
import { settings } from '../../settings.ts'
import { useSelector } from '../../store/hooks.ts'
import { draftTyped, type Outgoing, selectUnsent, sendNewMessage } from '../../store/messages/unsent.ts'
import { selectCurrentUserId } from '../../store/users/currentUserSelectors.ts'

/** What somebody writes to the other side of an order. It stays with the order until it is sent. */
export function useDraft(txId: string) {
  const dispatch = useDispatch()
  const myId = useSelector(selectCurrentUserId)
  const { draft } = useSelector(selectUnsent(txId))
  const type = (text: string) => dispatch(draftTyped(txId, myId, text))
  const send = (photos: Outgoing['photos'] = []) => {
    const text = maskContactDetails(draft.trim(), settings)
    // Photos may go without words, but an empty text alone is not sent and the draft stays as it
    // is.
    if (!text && photos.length === 0) return
    dispatch(sendNewMessage(txId, myId, { id: `unsent-${now()}`, text, photos }))
    type('')
  }
  return { draft, type, send }
}
