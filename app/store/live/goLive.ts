import type { GoLive } from '../../domain/live/goLive.ts'
import { action } from '../actions.ts'

/** Closes a show whose host can't sell, or opens it once they can: until that is done. */
export const settleShow = action('SETTLE_SHOW_REQUESTED', (liveId: string) => ({ liveId }))

/** "failed" where the show could not be read, or not be opened, and "gone" where there is none any more. */
export type WayIn = GoLive | { readonly kind: 'failed' | 'gone' }

interface Entry {
  /** Nobody else comes in: no time is too early for it, and no show has to be open. */
  readonly isPractice: boolean
  /** A host was in the room and is there no more. */
  readonly hasHostLeft?: boolean
  /** Also into a show that is over. */
  readonly isAgain?: boolean
  readonly tell: (way: WayIn) => void
}
/** Finds out by the present records whether a host can come into the room of their show, and opens the show for it. */
export const enterAsHost = action('ENTER_AS_HOST_REQUESTED', (liveId: string, payload: Entry) => ({ liveId, payload }))
