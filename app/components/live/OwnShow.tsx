import { retryNow } from '../../device/lifecycle/retryLater'
import { now } from '../../device/clock'
import { isFinalRefusal } from '../../domain/errors.ts'
import type { Listing } from '../../domain/records/records.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { useSelector, useStore } from '../../store/hooks.ts'
import { selectIsOthersShow } from '../../store/live/showSelectors.ts'
import { selectLiveShow } from '../../store/live/shows.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { useOwnListing } from '../selling/useOwnListing.ts'
import { useOnceInFront } from '../ui/hooks/useOnceInFront.ts'
import { LoadFailed } from '../ui/page/LoadFailed.tsx'
import { PageLoader } from '../ui/page/PageLoader.tsx'
import { ScreenFrame } from '../ui/page/ScreenFrame.tsx'
import { NoRecordYet } from '../users/NoRecordYet.tsx'
import { openShow } from './cards/openShow.ts'

interface Props {
  liveId: string
  /** It outlives the show. */
  isCopy?: boolean
  title?: string
  /** In the place of what is to come. */
  waiting?: React.ReactNode
  /** Drawn with the show as the platform has it, and anew whenever that changes. */
  children: (show: Listing) => React.ReactNode
}

/** What only the host of a show may do with it. Anybody else, and whoever finds it gone, comes to the show itself. */
export const OwnShow = ({ liveId, isCopy = false, title, waiting = <PageLoader />, children }: Props) => {
  const { getState } = useStore()
  const { listing, error } = useOwnListing(liveId)
  const isNobodyYet = useSelector(state => !selectMyUser(state).id)
  // A link or a notification may name none.
  const isGone = !liveId || (listing ? !isCopy && listing.deleted === true : isFinalRefusal(error?.status))
  // Where the show is not known yet, the platform refuses to tell its author's part of it to anybody else.
  const isOthers = useSelector(selectIsOthersShow(liveId)) || (!listing && error?.status === 403)
  const isLeaving = isOthers || isGone
  useOnceInFront(isLeaving, () => {
    const show = selectLiveShow(liveId, getState(), now())
    goBackNavigation()
    if (show) openShow(show)
    else navigate('LiveSession', { liveId })
  })

  if (listing && !isLeaving && !isNobodyYet) return children(listing)
  const isFailed = error && !isLeaving
  return (
    <ScreenFrame back title={title}>
      {isNobodyYet ? (
        <NoRecordYet loading={waiting} />
      ) : isFailed ? (
        <LoadFailed isPage={!title} tryAgain={retryNow} />
      ) : (
        waiting
      )}
    </ScreenFrame>
  )
}
