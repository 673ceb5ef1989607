import { useEffect } from 'react'
import { reportError } from '../device/crash'
import { getInitialLink, onLink } from '../device/links'
import { getLinkNavigationParams } from '../navigation/links.ts'
import { holdTarget } from './openTarget.ts'

type Link = Awaited<ReturnType<typeof getInitialLink>>
const open = (link: Link) => holdTarget(getLinkNavigationParams(link))

/** Opens the link that started the app, and those that come while it runs. */
export function useLinks() {
  useEffect(() => {
    getInitialLink().then(open, reportError)
    return onLink(open)
  }, [])
}
