import { createShortLink } from '../../../device/links/shortLinks'
import { within } from '../../../domain/within.ts'
import { dynamicLinksDefaultParams, getWebUrl } from '../../../navigation/links.ts'

/** A person who shares something waits no longer for a nicer link. */
const PATIENCE = 1500

const shortLinks = new Map<string, string>()

async function shortLinkTo(path: string) {
  const link = shortLinks.get(path) ?? (await within(PATIENCE, createShortLink(dynamicLinksDefaultParams(path))))
  shortLinks.set(path, link)
  return link
}

/** The short links of pages of ours; from the first one on that is not to be had, the long ones. */
export async function linksTo(...paths: readonly string[]) {
  const links = paths.map(getWebUrl)
  try {
    for (const [place, path] of paths.entries()) links[place] = await shortLinkTo(path)
  } catch {
    // The long ones lead there, too.
  }
  return links
}
