import { Share } from 'react-native'
import { isAndroid } from '../platform'

/**
 * Opens the system's share sheet; Android's takes only texts, and people there add their own words. A sheet that was
 * closed is no failure. True where the link was copied instead, for the caller to say.
 */
export async function share(link: string, intro?: string): Promise<boolean> {
  if (isAndroid) return shareText(link)
  if (intro) return shareText(intro)
  await Share.share({ url: link })
  return false
}

/** The same for words that have their links in them. */
export async function shareText(message: string): Promise<boolean> {
  await Share.share({ message })
  return false
}
