import { useEffect } from 'react'
import { reportError } from '../device/crash'
import { getInitialLink, onLink } from '../device/links'
import { takePaymentLink } from '../device/payments'
import { followLink } from '../navigation/links.ts'
import { holdTarget } from './openTarget.ts'

const follow = (link: string | null) => void (link && !takePaymentLink(link) && followLink(link, holdTarget))

/** Opens the link that started the app, and those that come while it runs. */
export function useLinks() {
  useEffect(() => {
    getInitialLink().then(follow, reportError)
    return onLink(follow)
  }, [])
}
