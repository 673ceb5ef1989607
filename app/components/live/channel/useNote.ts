import { saveLiveNote } from '../../../store/live/room.ts'
import { useBroadcast, useOpenShow, useRoom, useSaving } from './useRoom.ts'
import { useSpeaker } from './useSpeaker.ts'

/** The host's note, which stands at the top of the room. */
export function useNote() {
  const { liveId } = useOpenShow()
  const me = useSpeaker()
  const broadcast = useBroadcast()
  const save = useSaving()
  return {
    note: useRoom(room => room.note),
    /** An empty text takes it away. */
    publishNote: (message: string) => {
      // At once: the answer of one note can come after that of the next.
      save(saveLiveNote(liveId, message))
      return broadcast('note', { ...me, message, type: 'user' })
    },
  }
}
