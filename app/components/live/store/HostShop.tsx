import { useCallback } from 'react'
import { useDispatch } from 'react-redux'
import { useStore } from '../../../store/hooks.ts'
import { fetchUser } from '../../../store/users/user.ts'
import { selectLacksListings } from '../../../store/users/userListings.ts'
import type { CardSale } from '../../listings/ListingCard.tsx'
import { UserListings } from '../../listings/UserListings.tsx'
import { useFresh } from '../../ui/hooks/useFresh.ts'
import { auctionsSubTab, type StoreSubTab } from './storeTabs.ts'

interface Props {
  hostId: string
  subTab: StoreSubTab
  Sale?: CardSale
}

const fromShow = { isFromProfile: true, isFromLiveSession: true }

/** What the host of a show sells outside of it, too. */
export const HostShop = ({ hostId, subTab, Sale }: Props) => {
  const dispatch = useDispatch()
  const { getState } = useStore()
  // It may have been read long before the show.
  const read = useCallback(() => {
    if (!selectLacksListings(hostId, 1)(getState())) dispatch(fetchUser(hostId))
  }, [dispatch, getState, hostId])
  useFresh(read, { every: 300_000, holds: 60_000 })
  return (
    <UserListings userId={hostId} type={subTab === auctionsSubTab ? 'auction' : 'sell'} params={fromShow} Sale={Sale} />
  )
}
