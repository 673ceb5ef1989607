import { capture, type Kind } from './capture.ts'

/**
 * Camera and microphone of this device. Each is asked for when it is first needed: whoever goes on stage with the
 * camera off is not asked for it. Whoever was refused one is asked again when they turn it on again.
 */
export function createOwnMedia(changed: () => void) {
  const stream = new MediaStream()
  const isMuted = { audio: false, video: false }
  /** What is there or on its way. */
  const asked = new Set<Kind>()
  let constraints: MediaTrackConstraints = {}
  let isFront = true
  /** Another one with each stay on stage. */
  let stay: object | undefined

  const trackOf = (kind: string) => stream.getTracks().find(track => track.kind === kind)
  function remove(track: MediaStreamTrack) {
    track.stop()
    stream.removeTrack(track)
  }

  async function open(...wanted: Kind[]) {
    const [now, wasFront] = [stay, isFront]
    const kinds = wanted.filter(kind => now && !isMuted[kind] && !asked.has(kind))
    if (kinds.length === 0) return
    for (const kind of kinds) asked.add(kind)
    const { tracks, missing } = await capture(kinds, { ...constraints, facingMode: isFront ? 'user' : 'environment' })
    for (const track of tracks) {
      track.enabled = !isMuted[track.kind as Kind]
      // Somebody may have left the stage meanwhile, or turned to the other camera.
      if (now !== stay || (track.kind === 'video' && wasFront !== isFront)) {
        track.stop()
        continue
      }
      const last = trackOf(track.kind)
      if (last) remove(last)
      stream.addTrack(track)
      track.addEventListener('ended', () => void replace(track.kind as Kind))
    }
    if (now === stay) for (const kind of missing) asked.delete(kind)
    changed()
  }
  /** Its device is gone, or another one is wanted. */
  function replace(kind: Kind) {
    const track = trackOf(kind)
    if (track) remove(track)
    asked.delete(kind)
    return open(kind)
  }

  return {
    stream,
    trackOf,
    isMuted: (kind: Kind) => isMuted[kind],
    async use(isOnStage: boolean) {
      if (isOnStage === Boolean(stay)) return
      stay = isOnStage ? {} : undefined
      asked.clear()
      stream.getTracks().forEach(remove)
      await open('audio', 'video')
    },
    async mute(kind: Kind, isOff: boolean) {
      isMuted[kind] = isOff
      const track = trackOf(kind)
      if (track) track.enabled = !isOff
      changed()
      await open(kind)
    },
    configure(wanted: MediaTrackConstraints) {
      constraints = wanted
    },
    switchCamera() {
      isFront = !isFront
      return replace('video')
    },
  }
}
export type OwnMedia = ReturnType<typeof createOwnMedia>
