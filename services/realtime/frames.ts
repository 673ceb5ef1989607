import type { RawData } from 'ws'
import type { Data } from '../../app/domain/records/records.ts'

/** One message on a socket, as the realtime protocol has it. */
export interface Frame {
  /** Which join it belongs to: a device can join the same channel again. */
  readonly joinRef?: string | null
  /** Names a message, and in the answer the message that is answered. */
  readonly ref?: string | null
  readonly topic: string
  readonly event: string
  readonly payload: Data
}

export const writeFrame = ({ joinRef = null, ref = null, topic, event, payload }: Frame) =>
  JSON.stringify([joinRef, ref, topic, event, payload])

/** Clients write a broadcast in bytes: the lengths of five texts, how the payload is written, the texts, the payload. */
const readBroadcast = (bytes: Buffer): Frame => {
  const [kind, ...lengths] = bytes.subarray(0, 6)
  if (kind !== 3 || bytes[6] !== 1) throw new Error('Not a broadcast in JSON.')
  let at = 7
  const [joinRef, ref, topic, event] = lengths.map(length => bytes.toString('utf8', at, (at += length)))
  const payload: unknown = JSON.parse(bytes.toString('utf8', at))
  return { joinRef, ref, topic: topic!, event: 'broadcast', payload: { type: 'broadcast', event, payload } }
}

export const readFrame = (data: RawData, isBinary: boolean): Frame => {
  const bytes = data as Buffer
  if (isBinary) return readBroadcast(bytes)
  const [joinRef, ref, topic, event, payload] = JSON.parse(bytes.toString())
  return { joinRef, ref, topic: String(topic), event: String(event), payload: payload ?? {} }
}
