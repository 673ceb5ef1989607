/*
 * Answers each offer with a connection that only sends, kept in one map under the asker's uid.
 * Signals come in through `hear`: an offer replaces the connection that uid had, a candidate is
 * added to it, and a signal with neither closes it. What goes out by `send` carries the attempt of
 * the offer, by which the asker tells late signals from current ones.
 */
import { beginSmall } from './beginSmall.ts'
import type { Answer, Signal } from './signals.ts'

/** Whoever is not connected after so many milliseconds has begun anew, or was nobody. */
const patience = 30_000

/** Sends this device's picture and sound to whoever asks for them: one connection each. */
export function createTransmission(
  trackOf: (kind: string) => MediaStreamTrack | null,
  send: (to: number, answer: Answer) => void,
) {
  const viewers = new Map<number, { readonly attempt: string; readonly peer: RTCPeerConnection }>()

  function drop(uid: number) {
    viewers.get(uid)?.peer.close()
    viewers.delete(uid)
  }
  // `replaceTrack` needs no new negotiation, so this serves a fresh peer and a running one alike;
  // a null track sends nothing.
  const feed = (peer: RTCPeerConnection) =>
    Promise.all(peer.getTransceivers().map(({ sender, receiver }) => sender.replaceTrack(trackOf(receiver.track.kind))))

  async function answer(uid: number, attempt: string, offer: RTCSessionDescriptionInit) {
    drop(uid)
    const peer = new RTCPeerConnection({ bundlePolicy: 'max-bundle' })
    // Stored before the first await, so that a candidate arriving while the answer is still being
    // made finds its peer.
    viewers.set(uid, { attempt, peer })
    peer.onicecandidate = ({ candidate }) => candidate && send(uid, { attempt, candidate: candidate.toJSON() })
    const dropIf = (...states: RTCPeerConnectionState[]) => {
      // The timer of a replaced peer must not drop its successor under the same uid.
      if (states.includes(peer.connectionState) && viewers.get(uid)?.peer === peer) drop(uid)
    }
    peer.onconnectionstatechange = () => dropIf('failed')
    setTimeout(() => dropIf('new', 'connecting'), patience)
    await peer.setRemoteDescription(offer)
    // Transceivers that come from a remote offer start as `recvonly`; unchanged, the answer would
    // promise no media.
    for (const transceiver of peer.getTransceivers()) transceiver.direction = 'sendonly'
    await Promise.all([feed(peer), beginSmall(peer)])
    await peer.setLocalDescription()
    send(uid, { attempt, description: peer.localDescription!.toJSON() })
  }

  return {
    async hear({ from, attempt, description, candidate }: Signal) {
      if (description?.type === 'offer') await answer(from, attempt, description)
      const viewer = viewers.get(from)
      if (viewer?.attempt !== attempt) return
      if (candidate) await viewer.peer.addIceCandidate(candidate)
      else if (!description) drop(from)
    },
    /** Camera or microphone have changed. */
    refresh: () => Promise.all([...viewers.values()].map(({ peer }) => feed(peer))),
    end: () => [...viewers.keys()].forEach(drop),
  }
}
