import type { CardSale } from '../../listings/ListingCard.tsx'
import { HostShop } from './HostShop.tsx'
import { LiveStoreList } from './LiveStoreList.tsx'
import { LiveStoreTabs } from './LiveStoreTabs.tsx'
import type { StoreAction } from './StoreRow.tsx'
import { type StoreTabs, storeTab } from './storeTabs.ts'

interface Props {
  liveId: string
  tabs: StoreTabs
  /** What can be done with each plant of the show; it must stay the same from draw to draw. */
  Action?: StoreAction
  /** Whose shop has a tab beside the show's plants; none without it. */
  hostId?: string
  /** Sells what is in that shop. */
  Sale?: CardSale
}

/** The store of a show below its title, for viewers and host. */
export const LiveStore = ({ liveId, tabs, Action, hostId, Sale }: Props) => (
  <>
    <LiveStoreTabs {...tabs} withHostStore={!!hostId} />
    {hostId && tabs.currentTab === storeTab ? (
      <HostShop hostId={hostId} subTab={tabs.currentSubTab} Sale={Sale} />
    ) : (
      <LiveStoreList liveId={liveId} tabs={tabs} Action={Action} />
    )}
  </>
)
