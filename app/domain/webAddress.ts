/** The parsed address of a web page, which may start from `base`; undefined for anything but http and https. */
export function webAddress(text: string, base?: string): URL | undefined {
  try {
    const address = new URL(text.trim(), base)
    return /^https?:$/.test(address.protocol) ? address : undefined
  } catch {
    return undefined
  }
}

/** Whether an address lies below one of `places`, which name the host and may go on with a folder. */
export function isBelow(url: string, places: readonly string[]) {
  const address = webAddress(url)
  return places.some(text => {
    const place = webAddress(text)
    return (
      address !== undefined &&
      address.origin === place?.origin &&
      `${address.pathname}/`.startsWith(`${withoutEndSlash(place.pathname)}/`)
    )
  })
}

/** Mail, calls and text messages. A code that is dialled, such as “*21*…”, could change the phone's settings. */
export const isForOtherApps = (address: string) => /^(?:(mailto|sms):|tel:(?!.*([*#]|%2a|%23)))/i.test(address)

/** Lets the web site know that the app shows it. */
export function withMobileMark(address: URL): string {
  const marked = new URL(address)
  marked.searchParams.append('fromMobile', '1')
  return marked.href
}

const withoutEndSlash = (path: string) => path.replace(/\/+$/, '')

/**
 * Whether a page leads back to the app: it is the first page of our own site, or its path there holds one of `ways`.
 * Other sites may write what they like into their addresses.
 */
export function leadsBack(url: string, home: string, ways: readonly string[] = []): boolean {
  const address = webAddress(url)
  if (address?.origin !== new URL(home).origin) return false
  const path = withoutEndSlash(address.pathname)
  return (!path && !address.search) || ways.some(way => withoutEndSlash(way) && path.includes(withoutEndSlash(way)))
}
