import { useEffect, useState } from 'react'
import { retryNow } from '../../device/lifecycle/retryLater'

/** The lists may wait their turn; the sign of it does not. */
const moment = 1000

/** Whoever pulls the page down has all of it read again. */
export function useRefresh() {
  const [refreshing, setRefreshing] = useState(false)
  useEffect(() => {
    if (!refreshing) return
    const timer = setTimeout(() => setRefreshing(false), moment)
    return () => clearTimeout(timer)
  }, [refreshing])
  const onRefresh = () => {
    setRefreshing(true)
    retryNow()
  }
  return { refreshing, onRefresh }
}
