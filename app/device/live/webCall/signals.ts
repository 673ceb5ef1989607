import { flag, needed, number, oneOf, record, text } from '../../../domain/shape.ts'

/** What each device tells of itself on the channel of a call. */
export interface Attendee {
  readonly uid: number
  readonly isBroadcaster: boolean
  /** The address of a clip that stands in for camera and microphone. */
  readonly film?: string
  /** Camera or microphone are off. */
  readonly isDark?: boolean
  readonly isSilent?: boolean
}
export const attendeeOf = record<Attendee>({
  uid: needed(number),
  isBroadcaster: needed(flag),
  film: text,
  isDark: flag,
  isSilent: flag,
})

/**
 * What two devices tell each other until they are connected. Whoever wants to see somebody begins, and says so when they
 * do not any more: then it holds nothing.
 */
export interface Signal {
  readonly from: number
  readonly to: number
  /** One attempt to connect: what comes late of an earlier one is void. */
  readonly attempt: string
  readonly description?: RTCSessionDescriptionInit
  readonly candidate?: RTCIceCandidateInit
}
export const signalOf = record<Signal>({
  from: needed(number),
  to: needed(number),
  attempt: needed(text),
  description: record<RTCSessionDescriptionInit>({ type: needed(oneOf('offer', 'answer')), sdp: text }),
  candidate: record<RTCIceCandidateInit>({
    candidate: text,
    sdpMid: text,
    sdpMLineIndex: number,
    usernameFragment: text,
  }),
})

export type Answer = Omit<Signal, 'from' | 'to'>
