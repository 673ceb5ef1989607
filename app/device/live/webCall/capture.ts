import { drawPicture } from './drawnPicture.ts'

export type Kind = 'audio' | 'video'

const ask = async (wanted: MediaStreamConstraints) => (await navigator.mediaDevices.getUserMedia(wanted)).getTracks()

/** Asks once for all. Where one of them is missing or refused, the other still comes. */
export async function capture(kinds: readonly Kind[], video: MediaTrackConstraints): Promise<MediaStreamTrack[]> {
  const constraints = { audio: true, video }
  const askFor = (some: readonly Kind[]) => ask(Object.fromEntries(some.map(kind => [kind, constraints[kind]])))
  const tracks = await askFor(kinds).catch(async () => {
    const alone = await Promise.all(kinds.map(kind => askFor([kind]).catch(() => [])))
    return alone.flat()
  })
  const lacksPicture = kinds.includes('video') && !tracks.some(({ kind }) => kind === 'video')
  return lacksPicture ? [...tracks, drawPicture()] : tracks
}
