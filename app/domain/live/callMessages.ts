import { parseJson } from '../parseJson.ts'
import { flag, needed, number, oneOf, record, type Shape } from '../shape.ts'

/** Somebody on stage tells who they are in the call, so that they can be written to. */
interface UserData {
  readonly messageType: 'UserData'
  readonly rtcId: number
}

export const mutingDevice = { camera: 0, microphone: 1 } as const
/** Asks somebody to turn a device off or on. */
export interface MuteRequest {
  readonly messageType: 'MuteRequest'
  readonly device: 0 | 1
  readonly rtcId: number
  readonly mute: boolean
}

const device: Shape<0 | 1> = value => (value === 0 || value === 1 ? value : undefined)
const userData = record<UserData>({ messageType: needed(oneOf('UserData')), rtcId: needed(number) })
const muteRequest = record<MuteRequest>({
  messageType: needed(oneOf('MuteRequest')),
  device: needed(device),
  rtcId: needed(number),
  mute: needed(flag),
})

export type CallMessage = UserData | MuteRequest
/** What others sent beside a call: everybody can. */
export function readCallMessage(text: string): CallMessage | undefined {
  const said = parseJson(text)
  return userData(said) ?? muteRequest(said)
}
export const callMessageText = (message: CallMessage) => JSON.stringify(message)
