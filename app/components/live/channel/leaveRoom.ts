import { goBackNavigation, isOpen } from '../../../navigation/service.ts'

/** Takes somebody out of a room that is in front. Of several signs to go the first counts: the others find it closed. */
export function leaveRoom(liveId: string, then?: () => void) {
  if (!isOpen('LiveSession', { liveId })) return
  goBackNavigation()
  then?.()
}
