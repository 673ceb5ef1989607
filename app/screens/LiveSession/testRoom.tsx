/*
 * Builds a room without a network for tests: a store with a user, a real room and a broadcast that
 * feeds each message straight back into it. InRoom puts store and room around the components under
 * test, while said and connection let the test look on and interfere.
 */
import { Provider } from 'react-redux'
import { roomOf } from '../../components/live/channel/roomOf.ts'
import { SupabaseContext } from '../../components/live/channel/useRoom.ts'
import type { LiveEventName } from '../../domain/live/events.ts'
import { updateRecords } from '../../store/entities.ts'
import { createAppStore } from '../../store/store.ts'

/** The room of a show for Ann, who hears what is said there as long as the connection lasts. */
export function testRoom() {
  const store = createAppStore([], {}, () => {})
  store.dispatch(updateRecords({ myUser: () => ({ id: 'ann' }) }))
  const room = roomOf('show')
  // An object, so that a test can set isThere to false and later sends answer false, with nothing
  // said or heard.
  const connection = { isThere: true }
  const said: unknown[] = []
  // A counter in place of a clock gives the messages times 1, 2, 3 in the order they are sent, the
  // same at each run.
  let createdAt = 0
  const broadcastMessage = async (event: LiveEventName, payload: object) => {
    if (!connection.isThere) return false
    createdAt += 1
    said.push((payload as { message?: string }).message)
    // createdAt stands after the spread, so it replaces one that the payload brings.
    room.hear({ event, payload: { ...payload, createdAt } } as Parameters<typeof room.hear>[0])
    return true
  }
  const InRoom = ({ children }: { children: React.ReactNode }) => (
    <Provider store={store}>
      <SupabaseContext value={{ liveId: 'show', room, broadcastMessage }}>{children}</SupabaseContext>
    </Provider>
  )
  return { room, connection, said, InRoom }
}
