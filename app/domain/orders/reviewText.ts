import { mediaAddress, type MediaPlaces } from '../mediaAddress.ts'

/** What a review can hold beside its words, in the order in which it stands there. */
export const mediaOfReview = ['video', 'photo'] as const
export type MediumOfReview = (typeof mediaOfReview)[number]

/** The words, followed by the addresses of what somebody added. */
export const withMedia = (words: string, addresses: { readonly [medium in MediumOfReview]?: string }) =>
  [
    words,
    ...mediaOfReview.flatMap(medium => (addresses[medium] ? [`<${medium}>${addresses[medium]}</${medium}>`] : [])),
  ].join('\n\n\n')

/**
 * A review may end with the addresses of a photo and a film, each in a tag on one line. They are found by plain search,
 * which no text can slow down. Only the first of a kind counts; the address of one that is not ours stays in the words.
 */
function takeTags(text: string, kind: MediumOfReview, places: MediaPlaces) {
  const [start, end] = [`<${kind}>`, `</${kind}>`]
  let first: { readonly address?: string } | undefined
  const withoutTag = (piece: string) => {
    const at = piece.indexOf(start)
    if (at < 0) return piece + end
    const words = piece.slice(0, at)
    if (first) return words
    const written = piece.slice(at + start.length)
    first = { address: mediaAddress(written, places) }
    return first.address ? words : words + written
  }
  const lines = text.split('\n').map(line => {
    const pieces = line.split(end)
    const rest = pieces.pop()
    return pieces.map(withoutTag).join('') + rest
  })
  return { words: lines.join('\n').trim(), address: first?.address }
}

/** What a review says, without its photo and film. */
export const formatReviewContent = (text = '', places: MediaPlaces) =>
  takeTags(takeTags(text, 'video', places).words, 'photo', places).words

export const getPhotoUrlFromReviewContent = (text = '', places: MediaPlaces) => takeTags(text, 'photo', places).address
export const getVideoUrlFromReviewContent = (text = '', places: MediaPlaces) => takeTags(text, 'video', places).address
