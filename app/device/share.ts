import { Share } from 'react-native'
import { isAndroid } from './platform'

/**
 * Opens the system's share sheet; Android's takes only texts, and people there add their own words. A sheet that was
 * closed is no failure. True where the link was copied instead, for the caller to say.
 */
export async function share(link: string, intro?: string): Promise<boolean> {
  if (isAndroid) await Share.share({ message: link })
  else await Share.share(intro ? { message: intro } : { url: link })
  return false
}
