import { useEffect } from 'react'
import { getInitialLink, onLink } from '../device/links/links'
import { reportError } from '../device/monitoring/crash'
import { takePaymentLink } from '../device/payments/payments'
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
