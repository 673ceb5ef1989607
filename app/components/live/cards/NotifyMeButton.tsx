import type { LiveShow } from '../../../store/live/shows.ts'

interface Props {
  show: Pick<LiveShow, 'id' | 'title' | 'liveDate' | 'authorDisplayName'>
  /** A bell on a card, a short button beside another, or the main one of a page. */
  look: 'round' | 'medium' | 'full'
}

/** Reminds somebody of a show before it begins. */
export const NotifyMeButton: React.FC<Props> = () => null
