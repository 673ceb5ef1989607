import { Linking } from 'react-native'
import { type Link, longLinkOf } from './shortLinks.ts'

export { createShortLink, longLinkOf } from './shortLinks.ts'

/** The link that started the app. */
export async function getInitialLink(): Promise<Link | null> {
  const url = await Linking.getInitialURL()
  return url ? longLinkOf(url) : null
}

/** Links that come while the app runs, the short ones already resolved. */
export function onLink(listener: (link: Link | null) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => void longLinkOf(url).then(listener))
  return () => subscription.remove()
}
