import { useEffect, useState } from 'react'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'

const patience = 1000

/** Whether any hosts stand above the shows, which would move when these come; after a moment nobody waits for it. */
export function useIsRowKnown() {
  const hosts = useSelector(({ myUser }) => myUser.followedUsersInLiveToView)
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  // Every answer is another list, an empty one, too.
  const [first] = useState(hosts)
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), patience)
    return () => clearTimeout(timer)
  }, [])
  return !isSignedIn || isLate || hosts.length > 0 || hosts !== first
}
