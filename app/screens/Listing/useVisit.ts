import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import { useKeepTrying } from '../../components/ui/hooks/useKeepTrying.ts'
import { isFinalRefusal } from '../../domain/errors.ts'
import type { ListingPage } from '../../navigation/routes.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { countViewPage } from '../../store/listings/listing.ts'
import {
  selectAuctionDate,
  selectAuthorId,
  selectListingType,
  selectTitle,
} from '../../store/listings/listingSelectors.ts'
import { setAuctionEndingReminderNotification } from '../../store/reminders.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'
import { fetchUser } from '../../store/users/user.ts'

/** What a visit to the page brings about, each time it comes into view. */
export function useVisit({ listingId = '', isFromLiveSession, isBackFromAuction }: NonNullable<ListingPage>) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  const title = useSelector(selectTitle(listingId)) ?? ''
  const authorId = useSelector(selectAuthorId(listingId))
  const endsAt = useSelector(selectAuctionDate(listingId))
  const isAuction = useSelector(selectListingType(listingId)) === 'auction'

  useFocusEffect(useCallback(() => void dispatch(countViewPage(listingId)), [dispatch, listingId]))
  useFocusEffect(
    useCallback(() => {
      if (isAuction && !isFromLiveSession) dispatch(setAuctionEndingReminderNotification(listingId, title, endsAt))
    }, [dispatch, endsAt, isAuction, isFromLiveSession, listingId, title]),
  )
  const readSeller = useCallback(() => {
    if (authorId && !isFromLiveSession) dispatch(fetchUser(authorId, undefined, true))
  }, [authorId, dispatch, isFromLiveSession])
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- a log-out ends what was being read
  useEffect(readSeller, [readSeller, isSignedIn])
  const error = useSelector(({ user }) => user.errorsOfUsers[authorId ?? ''] ?? null)
  useKeepTrying(isFinalRefusal(error?.status) ? null : error, readSeller)

  const hasReturned = useRef(false)
  useEffect(() => {
    if (!isBackFromAuction || !isAuction || hasReturned.current) return
    hasReturned.current = true
    navigate('BidListing', { listingId })
  }, [isAuction, isBackFromAuction, listingId])
}
