/*
 * Lets a function take all shared parts as one argument, or ask for a few of them with `Pick`, as
 * the session code does.
 */
import type { Clock } from './clock.ts'
import type { Faults } from './control/faults.ts'
import type { RequestLog } from './control/requests.ts'
import type { Channels } from './realtime/channels.ts'
import type { Sockets } from './realtime/sockets.ts'
import type { Store } from './store.ts'

/** What one running server is made of. */
export interface Services {
  readonly store: Store
  readonly clock: Clock
  readonly faults: Faults
  readonly requests: RequestLog
  readonly channels: Channels
  readonly sockets: Sockets
}
