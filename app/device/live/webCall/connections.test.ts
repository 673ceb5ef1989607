/*
 * Checks with a false connection and false timers that connections do not pile up: a reception
 * without an answer tries again but has one open at the end of a minute, and a transmission closes
 * those that nobody takes up.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createReception } from './reception.ts'
import { createTransmission } from './transmission.ts'

/** A connection that never comes about. */
class Peer {
  /**
   * Holds closed ones too, so that attempts can be counted as well as what is still open. It is
   * shared by the tests, and so emptied before each.
   */
  static all: Peer[] = []
  connectionState = 'new'
  localDescription = { toJSON: () => ({ type: 'offer' }) }
  constructor() {
    Peer.all.push(this)
  }
  addTransceiver = () => ({ receiver: { track: {} } })
  getTransceivers = () => []
  setLocalDescription = async () => {}
  setRemoteDescription = async () => {}
  close() {
    this.connectionState = 'closed'
  }
}
const open = () => Peer.all.filter(({ connectionState }) => connectionState !== 'closed')

beforeEach(() => {
  Peer.all = []
  vi.useFakeTimers()
  vi.stubGlobal('RTCPeerConnection', Peer)
  vi.stubGlobal(
    'MediaStream',
    class {
      addTrack = () => {}
      getTracks = () => []
    },
  )
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a slow way has more time with each attempt', async () => {
  const reception = createReception()
  reception.askBy(
    () => {},
    () => {},
  )
  // The async kind also lets promises settle between the timers, which the steps of an attempt
  // wait for.
  await vi.advanceTimersByTimeAsync(60_000)
  // At most five attempts in 60 seconds, so twelve seconds or more for each on average.
  expect(Peer.all.length).toBeLessThan(6)
  expect(open()).toHaveLength(1)
  reception.end()
  expect(open()).toEqual([])
})

test('whoever asks for the picture and never takes it costs the host nothing for long', async () => {
  const { hear } = createTransmission(
    () => null,
    () => {},
  )
  // Each request comes from another number, so all hundred are open side by side before the time
  // runs out.
  for (let from = 0; from < 100; from += 1) await hear({ from, to: 1, attempt: 'a', description: { type: 'offer' } })
  expect(open()).toHaveLength(100)
  await vi.advanceTimersByTimeAsync(30_000)
  expect(open()).toEqual([])
})
