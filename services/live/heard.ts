import type { Broadcast } from '../realtime/channels.ts'
import type { Services } from '../services.ts'

/** What people say on the channel of a show, as it comes in: the services are a party there. */
export const heard = (_services: Services, _broadcast: Broadcast) => undefined
