import { useState } from 'react'
import { shallowEqual } from 'react-redux'
import { retryNow } from '../../device/lifecycle/retryLater'
import { useSelector } from '../../store/hooks.ts'
import { selectShowsErrors } from '../../store/live/showLists.ts'

/** Another try for what could not be read. It may have to wait its turn: `isTrying` until it is over. */
export function useShowsRetry() {
  const errors = useSelector(selectShowsErrors, shallowEqual)
  const [tried, setTried] = useState<typeof errors>([])
  const tryAgain = () => {
    setTried(errors)
    retryNow()
  }
  const hasFailed = errors.length > 0
  // The lists do not come all at once.
  return { hasFailed, isTrying: hasFailed && errors.every(error => tried.includes(error)), tryAgain }
}
