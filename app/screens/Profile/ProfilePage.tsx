import { useMemo } from 'react'
import { SellerOtherListings } from '../../components/listings/SellerOtherListings.tsx'
import { ReviewsHeading } from '../../components/orders/ReviewsHeading.tsx'
import { ReviewsList } from '../../components/orders/ReviewsList.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectCurrentUserId, selectIsSomebodyElse } from '../../store/users/currentUserSelectors.ts'
import { selectNumberOfReviews } from '../../store/users/userSelectors.ts'
import { ProfileFrame } from './ProfileFrame.tsx'
import { ProfileShows, useKnowsShows } from './ProfileShows.tsx'
import { ListsSkeleton } from './ProfileSkeleton.tsx'
import { ProfileTop } from './ProfileTop.tsx'

const none: readonly string[] = []

interface Props {
  userId: string
  /** The last load has failed. */
  tryAgain?: () => void
}

/** A person whose name is known; the rest may still be on its way. */
export const ProfilePage = ({ userId, tryAgain }: Props) => {
  const user = useSelector(({ entities }) => entities.users[userId]) ?? { _id: userId }
  const page = useSelector(({ user }) => user.pages[userId])
  const isCurrentUser = useSelector(selectCurrentUserId) === userId
  const isOthers = useSelector(selectIsSomebodyElse(userId))
  const reviewsIds = useMemo(() => (page ? [...page.reviewsIdsOfProvider, ...page.reviewsIdsOfCustomer] : []), [page])
  const numberOfReviews = useSelector(selectNumberOfReviews(userId))
  const isRead = page !== undefined && user.numberOfFollowers !== undefined
  const knowsShows = useKnowsShows(userId)

  const lists =
    isRead && knowsShows ? (
      <>
        <SellerOtherListings userId={userId} firstName={user.metadata?.username} />
        <ReviewsHeading userId={userId} title={t('screen:user:NumberOfComments', { count: numberOfReviews })} />
      </>
    ) : tryAgain && !isRead ? (
      <LoadFailed tryAgain={tryAgain} />
    ) : (
      <ListsSkeleton />
    )
  return (
    <ProfileFrame reportedId={isOthers ? userId : undefined}>
      <ReviewsList
        reviewsIds={knowsShows ? reviewsIds : none}
        header={
          <>
            <ProfileTop user={user} isCurrentUser={isCurrentUser} isLoading={!isRead && !tryAgain} />
            <ProfileShows userId={userId} />
            {lists}
          </>
        }
      />
    </ProfileFrame>
  )
}
