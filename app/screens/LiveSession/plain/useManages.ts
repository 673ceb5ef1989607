import { useIsModerator } from '../../../components/live/channel/useModeration.ts'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'

/** Hosts and moderators decide what is on screen. */
export function useManages() {
  const isModerator = useIsModerator()
  return useOpenShow().isHost || isModerator
}
