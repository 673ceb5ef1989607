import { settings } from '../settings.ts'
import { type Link, longLinkOf } from './shortLinks.ts'

export { createShortLink, longLinkOf } from './shortLinks.ts'

/** The page's address; in development the page has another host than the links that the app knows. */
export async function getInitialLink(): Promise<Link | null> {
  const { pathname, search } = location
  return pathname === '/' ? null : longLinkOf(settings.webBaseUrl + pathname + search)
}

/** A page gets no further links from outside: whoever tests it sends one as its own event, the address as `detail`. */
export function onLink(listener: (link: Link | null) => void): () => void {
  const hear = (event: Event) => void longLinkOf((event as CustomEvent<string>).detail).then(listener)
  window.addEventListener('fernquill:link', hear)
  return () => window.removeEventListener('fernquill:link', hear)
}
