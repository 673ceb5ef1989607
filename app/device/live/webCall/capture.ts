/*
 * Gets tracks for the wanted kinds with one question for all and, if that fails, with one for each
 * kind alone. A drawn picture takes the place of a video that does not come, yet video is still
 * reported as missing, so that the caller can ask again.
 */
import { drawPicture } from './drawnPicture.ts'

export type Kind = 'audio' | 'video'

const ask = async (wanted: MediaStreamConstraints) => (await navigator.mediaDevices.getUserMedia(wanted)).getTracks()

/** Asks once for all. Where one of them is missing or refused, the other still comes. */
export async function capture(kinds: readonly Kind[], video: MediaTrackConstraints) {
  const constraints = { audio: true, video }
  const askFor = (some: readonly Kind[]) => ask(Object.fromEntries(some.map(kind => [kind, constraints[kind]])))
  const tracks = await askFor(kinds).catch(async () => {
    const alone = await Promise.all(kinds.map(kind => askFor([kind]).catch(() => [])))
    return alone.flat()
  })
  // If audio and video are wanted and only sound comes, missing is ['video'] and tracks holds the
  // sound and the drawn picture.
  const missing = kinds.filter(wanted => !tracks.some(({ kind }) => kind === wanted))
  return { tracks: missing.includes('video') ? [...tracks, drawPicture()] : tracks, missing }
}
