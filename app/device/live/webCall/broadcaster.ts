/*
 * Turns one source, the stream of a connection or the address of a clip, into somebody who can be
 * heard, muted and ended. The caller hands in what the attendee says about their sound and
 * picture; together with the connection this gives a state for each, and a state is told only when
 * it differs from the last one told.
 */
import { streamState } from '../videoEngineApi.ts'
import type { Reception } from './reception.ts'
import type { Attendee, Signal } from './signals.ts'
import { playVoice } from './voice.ts'

export type TellState = (event: 'onRemoteAudioStateChanged' | 'onRemoteVideoStateChanged', state: number) => void

/** Somebody on video, as this device sees and hears them: by a connection, or as a clip that stands in for them. */
export function createBroadcaster(from: Reception | string) {
  const reception = typeof from === 'string' ? undefined : from
  const source = typeof from === 'string' ? from : from.stream
  const voice = playVoice(source)
  const told: Partial<Record<Parameters<TellState>[0], number>> = {}
  let wasConnected = false

  // A clip has no connection that could be lost, so it counts as connected from the start.
  const isConnected = () => !reception || reception.isConnected()
  function stateOf(isOff = false) {
    // Noted before the early return: a connection that came about while the picture was off counts
    // too, so that its loss later gives frozen (3) and not starting (1).
    wasConnected ||= isConnected()
    if (isOff) return streamState.stopped
    if (isConnected()) return streamState.decoding
    return wasConnected ? streamState.frozen : streamState.starting
  }

  return {
    source,
    isConnected,
    /** Tells what is new about their sound and picture. */
    tellStates({ isSilent, isDark }: Partial<Attendee>, tell: TellState) {
      const states = { onRemoteAudioStateChanged: stateOf(isSilent), onRemoteVideoStateChanged: stateOf(isDark) }
      for (const event of ['onRemoteAudioStateChanged', 'onRemoteVideoStateChanged'] as const) {
        if (told[event] !== states[event]) tell(event, states[event])
        told[event] = states[event]
      }
    },
    hear: async (signal: Signal) => reception?.hear(signal),
    mute: voice.mute,
    end() {
      reception?.end()
      voice.end()
    },
  }
}
export type Broadcaster = ReturnType<typeof createBroadcaster>
