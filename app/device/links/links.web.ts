import { settings } from '../../settings.ts'

/** The page's address; in development the page has another host than the links that the app knows. */
export async function getInitialLink(): Promise<string | null> {
  const { pathname, search } = location
  return pathname === '/' ? null : settings.webBaseUrl + pathname + search
}

/** A restart begins at the bare address. */
export async function leaveInitialLink() {}

/** A page gets no further links from outside: whoever tests it sends one as its own event, the address as `detail`. */
export function onLink(listener: (link: string) => void): () => void {
  const hear = (event: Event) => listener((event as CustomEvent<string>).detail)
  window.addEventListener('fernquill:link', hear)
  return () => window.removeEventListener('fernquill:link', hear)
}
