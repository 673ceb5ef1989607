import { v4 as newId } from 'uuid'
import { retryLater } from '../../lifecycle/retryLater'
import type { Answer, Signal } from './signals.ts'

/** How long a connection may take to come, or to come back, in milliseconds: at first, and at most. */
const [shortest, longest] = [4000, 30_000]

/**
 * Picture and sound of one broadcaster, asked for again for as long as they do not come. What takes time on this side
 * begins at once, before anybody is known to ask.
 */
export function createReception() {
  const stream = new MediaStream()
  let attempt = ''
  let peer: RTCPeerConnection | undefined
  let send: ((answer: Answer) => void) | undefined
  let changed = () => {}
  let stopWaiting = () => {}
  let patience = shortest

  /** On a slow way, what begins anew too soon never gets there. */
  function wait() {
    stopWaiting()
    stopWaiting = retryLater(patience, () => {
      patience = Math.min(2 * patience, longest)
      connect()
    })
  }

  function stop() {
    stopWaiting()
    peer?.close()
    for (const track of stream.getTracks()) stream.removeTrack(track)
  }

  /** With the ways to this device that are known by now; others follow. */
  function ask() {
    if (!send || !peer?.localDescription) return
    send({ attempt, description: peer.localDescription.toJSON() })
    wait()
  }

  function connect() {
    stop()
    const now = new RTCPeerConnection({ bundlePolicy: 'max-bundle' })
    const id = newId()
    peer = now
    attempt = id
    for (const kind of ['audio', 'video'])
      stream.addTrack(now.addTransceiver(kind, { direction: 'recvonly' }).receiver.track)
    now.onicecandidate = ({ candidate }) => candidate && send?.({ attempt: id, candidate: candidate.toJSON() })
    now.onconnectionstatechange = () => {
      if (now.connectionState === 'connected') {
        stopWaiting()
        patience = shortest
      } else wait()
      changed()
    }
    now.setLocalDescription().then(
      () => now === peer && ask(),
      () => {},
    )
  }
  connect()

  return {
    stream,
    isConnected: () => peer?.connectionState === 'connected',
    askBy(way: typeof send, onChange: () => void) {
      send = way
      changed = onChange
      ask()
    },
    async hear({ attempt: of, description, candidate }: Signal) {
      if (of !== attempt) return
      if (description) await peer?.setRemoteDescription(description)
      if (candidate) await peer?.addIceCandidate(candidate)
    },
    end() {
      stop()
      send?.({ attempt })
    },
  }
}
export type Reception = ReturnType<typeof createReception>
