import { useEffect } from 'react'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectIsStored, selectOwnToCurrentUser } from '../../store/listingSelectors.ts'
import { leave } from '../leave.ts'
import { UnknownListing } from '../listing/UnknownListing.tsx'
import { NoRecordYet } from '../NoRecordYet.tsx'
import { PageLoader } from '../PageLoader.tsx'
import { ScreenFrame } from '../ScreenFrame.tsx'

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
