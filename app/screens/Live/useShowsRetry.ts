import { useState } from 'react'
import { retryNow } from '../../device/lifecycle/retryLater'
import { useSelector } from '../../store/hooks.ts'
import { selectShowsError } from '../../store/live/showLists.ts'

/** Another try for what could not be read. It may have to wait its turn: `isTrying` until it is over. */
export function useShowsRetry() {
  const error = useSelector(selectShowsError)
  const [tried, setTried] = useState<typeof error>()
  const tryAgain = () => {
    setTried(error)
    retryNow()
  }
  return { hasFailed: Boolean(error), isTrying: Boolean(error) && tried === error, tryAgain }
}
