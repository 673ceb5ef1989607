import { getBuyerNeeds } from '../../domain/buying/buyerNeeds.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'

/** Whether a bid on this plant or a first offer for it can be sent. */
export const useBuyerNeeds = (listingId: string) => getBuyerNeeds(useSelector(selectMyUser), listingId)
