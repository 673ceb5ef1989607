import { useState } from 'react'
import { createShortLink } from '../device/shortLinks'
import { within } from '../domain/within.ts'
import { dynamicLinksDefaultParams, getWebUrl } from '../navigation/links.ts'
import { shareLink } from './shareLink.ts'

/** A person who shares something waits no longer for a nicer link. */
const PATIENCE = 1500

/**
 * For the share button of a page of ours: a press shares a short link, or the long one if there is none to be had; a
 * long press always shares the long one, without words. `introOf` words the message where one goes along.
 */
export function useShare(path: string, introOf: (link: string) => string) {
  const [isSharing, setIsSharing] = useState(false)

  const open = async (share: () => Promise<void>) => {
    if (!path || isSharing) return
    setIsSharing(true)
    await share()
    setIsSharing(false)
  }
  const longLink = () => getWebUrl(path)
  const shareShort = async () => {
    const link = await within(PATIENCE, createShortLink(dynamicLinksDefaultParams(path))).catch(longLink)
    await shareLink(link, introOf(link))
  }

  return { onPress: () => void open(shareShort), onLongPress: () => void open(() => shareLink(longLink())) }
}
