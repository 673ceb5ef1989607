import type { LocalFile } from '../device/media/filePart'

/** Pixels on the longer side of the largest picture that the marketplace makes of a photo, `scaled-xlarge`. */
const largestShown = 2400

/** Sends a photo no larger than anybody sees it, and as it is where that does not work. */
export async function sendSmall<Answer>(
  photo: LocalFile,
  send: (photo: LocalFile) => Promise<Answer>,
  most = largestShown,
): Promise<Answer> {
  const small = await import('../device/media/smallCopy').then(
    ({ smallCopy }) => smallCopy(photo, most),
    () => undefined,
  )
  return send(small?.file ?? photo).finally(small?.forget)
}
