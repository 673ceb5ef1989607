import { useState } from 'react'
import { getWebUrl } from '../../../navigation/links.ts'
import { linksTo } from './linksTo.ts'
import { shareLink } from './shareLink.ts'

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
  const shareShort = async () => {
    const [link = ''] = await linksTo(path)
    await shareLink(link, introOf(link))
  }

  return {
    'aria-busy': isSharing,
    onPress: () => void open(shareShort),
    onLongPress: () => void open(() => shareLink(getWebUrl(path))),
  }
}
