/** The parsed address of a web page, which may start from `base`; undefined for anything but http and https. */
export function webAddress(text: string, base?: string): URL | undefined {
  try {
    const address = new URL(text.trim(), base)
    return /^https?:$/.test(address.protocol) ? address : undefined
  } catch {
    return undefined
  }
}

/** Mail, calls and text messages. */
export const isForOtherApps = (address: string) => /^(mailto|tel|sms):/i.test(address)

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
