import { useEffect } from 'react'
import { useSelector } from '../../store/hooks.ts'
import { selectIsStored, selectOwnToCurrentUser } from '../../store/listings/listingSelectors.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { UnknownListing } from '../listings/UnknownListing.tsx'
import { leave } from '../ui/page/leave.ts'
import { PageLoader } from '../ui/page/PageLoader.tsx'
import { ScreenFrame } from '../ui/page/ScreenFrame.tsx'
import { NoRecordYet } from '../users/NoRecordYet.tsx'

interface Props {
  listingId?: string
  needsListing?: boolean
  /** Else whoever signed in on the way, and turns out to be the seller, is led back to the plant. */
  isForSeller?: boolean
  /** While the record of whoever is signed in is read. */
  loading?: React.ReactNode
  children: React.ReactNode
}

/** A page on which somebody gets a plant: it is drawn once both records are there. */
export const BuyersPage = ({ listingId = '', needsListing = true, isForSeller = false, ...props }: Props) => {
  const { loading = <PageLoader />, children } = props
  const isKnown = useSelector(state => Boolean(selectMyUser(state).id))
  const isStored = useSelector(selectIsStored(listingId))
  const isOwn = useSelector(selectOwnToCurrentUser(listingId)) && !isForSeller
  useEffect(() => {
    if (!listingId || isOwn) leave()
  }, [listingId, isOwn])
  if (isOwn) return null

  if (isKnown && (isStored || !needsListing)) return children
  return (
    <ScreenFrame back isModal>
      {isKnown ? listingId && <UnknownListing listingId={listingId} /> : <NoRecordYet loading={loading} />}
    </ScreenFrame>
  )
}
