import { getBuyerNeeds } from '../../domain/buyerNeeds.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'

/** Whether a bid on this plant or a first offer for it can be sent. */
export const useBuyerNeeds = (listingId: string) => getBuyerNeeds(useSelector(selectMyUser), listingId)
