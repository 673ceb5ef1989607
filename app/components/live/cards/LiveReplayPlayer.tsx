import type { LiveShow } from '../../../store/live/shows.ts'

interface Props {
  show: Pick<LiveShow, 'title' | 'liveReplayUrls'>
  /** Lies over the whole card, in place of a button. */
  light?: boolean
}

/** Plays what was recorded of a show, over the whole screen. */
export const LiveReplayPlayer: React.FC<Props> = () => null
