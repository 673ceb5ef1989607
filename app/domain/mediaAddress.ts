import { isBelow, webAddress } from './webAddress.ts'

/** Where photos and films of our own are; the settings of the app have it. */
export interface MediaPlaces {
  readonly ownMedia: readonly string[]
  readonly reviewMediaStorageHost: string
  readonly reviewMediaCdnDomain: string
}

/**
 * Where a photo or film is read from, if it is one of ours. People can write any address into a text, and the owner of
 * another host would learn who reads it, and when.
 */
export function mediaAddress(text = '', places: MediaPlaces): string | undefined {
  const address = webAddress(text)
  if (!address) return undefined
  // To some servers an encoded slash is one, so that “..%2F” leads to somebody else's folder.
  const isBelowOurs = isBelow(address.href, places.ownMedia) && !/%2f/i.test(address.pathname)
  return isBelowOurs ? address.href : reviewMedia(address, places)
}

/** Each storage of reviews has a domain of its own, from which its files are read. */
function reviewMedia(address: URL, { reviewMediaStorageHost, reviewMediaCdnDomain }: MediaPlaces) {
  const { protocol, host, pathname, href } = address
  if (protocol !== 'https:') return undefined
  const storage = host === reviewMediaStorageHost && /^\/(starvouch-[\w.-]+)\//.exec(pathname)?.[1]
  if (storage) return href.replace(`${host}/${storage}`, `${storage}.${reviewMediaCdnDomain}`)
  return host.startsWith('starvouch-') && host.endsWith(`.${reviewMediaCdnDomain}`) ? href : undefined
}
