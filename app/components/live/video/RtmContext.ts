import { createContext } from 'react'
import type { MuteRequest } from '../../../domain/live/callMessages.ts'

/** What people in a call write to each other beside picture and sound. */
interface CallMessages {
  /** Who can be written to: whom the messaging calls how, by their numbers in the call. */
  readonly uidMap: Readonly<Record<number, string>>
  /** The last request to this device, until it is answered. */
  readonly request?: MuteRequest
  readonly endRequest: () => void
  readonly sendMuteRequest: (request: Omit<MuteRequest, 'messageType'>) => void
}

export const RtmContext = createContext<CallMessages>({ uidMap: {}, endRequest() {}, sendMuteRequest() {} })
