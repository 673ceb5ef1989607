import { Linking } from 'react-native'
import { reportError } from '../monitoring/crash'
import { storage } from '../storage/storage'

/** Where a restart leaves the link that the system will give once more. */
const KEY = 'OPENED_LINK'

/** The link that started the app. */
export async function getInitialLink(): Promise<string | null> {
  const [link, opened] = await Promise.all([Linking.getInitialURL(), storage.get(KEY)])
  if (opened !== null) storage.remove([KEY]).catch(reportError)
  return link && link !== opened ? link : null
}

/** For a restart, which shall not open it again: it may lead to the very page that needs the restart. */
export async function leaveInitialLink() {
  const link = await Linking.getInitialURL()
  if (link) await storage.set(KEY, link)
}

/** Links that come while the app runs. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
  return () => subscription.remove()
}
