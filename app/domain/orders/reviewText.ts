import { webAddress } from '../webAddress.ts'

/** Where photos and films of our own are; the settings of the app have it. */
export interface MediaPlaces {
  readonly reviewMediaStorageHost: string
  readonly reviewMediaCdnDomain: string
  readonly webBaseUrl: string
}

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
 * which no text can slow down.
 */
function takeTags(text: string, kind: MediumOfReview) {
  const [start, end] = [`<${kind}>`, `</${kind}>`]
  const addresses: string[] = []
  const withoutTag = (piece: string) => {
    const at = piece.indexOf(start)
    if (at < 0) return piece + end
    addresses.push(piece.slice(at + start.length))
    return piece.slice(0, at)
  }
  const lines = text.split('\n').map(line => {
    const pieces = line.split(end)
    const rest = pieces.pop()
    return pieces.map(withoutTag).join('') + rest
  })
  return { words: lines.join('\n').trim(), addresses }
}

/** What a review says, without its photo and film. */
export const formatReviewContent = (text = '') => takeTags(takeTags(text, 'video').words, 'photo').words

export const getPhotoUrlFromReviewContent = (text = '', places: MediaPlaces) =>
  mediaAddress(takeTags(text, 'photo').addresses[0], places)
export const getVideoUrlFromReviewContent = (text = '', places: MediaPlaces) =>
  mediaAddress(takeTags(text, 'video').addresses[0], places)

/** People can write any address into a review or a message: only encrypted ones are loaded, and those of our own site. */
export function mediaAddress(text = '', places: MediaPlaces) {
  const address = webAddress(text)
  const isSafe = address?.protocol === 'https:' || address?.origin === new URL(places.webBaseUrl).origin
  return address && isSafe ? asServed(address, places) : undefined
}

/** Each storage has a domain of its own from which its files are read. */
function asServed({ host, pathname, href }: URL, { reviewMediaStorageHost, reviewMediaCdnDomain }: MediaPlaces) {
  const storage = host === reviewMediaStorageHost && /^\/(starvouch-[\w.-]+)\//.exec(pathname)?.[1]
  return storage ? href.replace(`${host}/${storage}`, `${storage}.${reviewMediaCdnDomain}`) : href
}
