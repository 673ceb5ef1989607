import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { ReviewsList } from '../../components/reviews/ReviewsList.tsx'
import { SellerOtherListings } from '../../components/seller/SellerOtherListings.tsx'
import { selectCurrentUserId } from '../../store/currentUserSelectors.ts'
import type { RootState } from '../../store/root.ts'
import { ProfileFrame } from './ProfileFrame.tsx'
import { ListsSkeleton } from './ProfileSkeleton.tsx'
import { ProfileTop } from './ProfileTop.tsx'
import { ReviewsHeading } from './ReviewsHeading.tsx'

interface Props {
  userId: string
  /** The last load has failed. */
  tryAgain?: () => void
}

/** A person whose name is known; the rest may still be on its way. */
export const ProfilePage = ({ userId, tryAgain }: Props) => {
  const user = useSelector(({ entities }: RootState) => entities.users[userId]) ?? { _id: userId }
  const page = useSelector(({ user }: RootState) => user.pages[userId])
  const isCurrentUser = useSelector(selectCurrentUserId) === userId
  const reviewsIds = useMemo(() => (page ? [...page.reviewsIdsOfProvider, ...page.reviewsIdsOfCustomer] : []), [page])
  const isRead = page !== undefined && user.numberOfFollowers !== undefined

  const lists = isRead ? (
    <>
      <SellerOtherListings userId={userId} firstName={user.metadata?.username} />
      <ReviewsHeading user={user} numberShown={reviewsIds.length} />
    </>
  ) : tryAgain ? (
    <LoadFailed tryAgain={tryAgain} />
  ) : (
    <ListsSkeleton />
  )
  return (
    <ProfileFrame userId={userId}>
      <ReviewsList
        left
        reviewsIds={reviewsIds}
        header={
          <>
            <ProfileTop user={user} isCurrentUser={isCurrentUser} isLoading={!isRead && !tryAgain} />
            {lists}
          </>
        }
      />
    </ProfileFrame>
  )
}
