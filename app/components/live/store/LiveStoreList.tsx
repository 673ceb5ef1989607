import type { ListRenderItemInfo } from '@shopify/flash-list'
import { StoreList } from './StoreList.tsx'
import { type StoreAction, StoreRow } from './StoreRow.tsx'
import type { StoreTabs } from './storeTabs.ts'
import { useStore } from './useStore.ts'

interface Props {
  liveId: string
  tabs: StoreTabs
  /** Beside each plant; it must stay the same from draw to draw. */
  Action?: StoreAction
}

// Outside of the component: a list draws its rows again when this function changes.
const renderRow = ({ item, extraData }: ListRenderItemInfo<string>) => (
  <StoreRow listingId={item} Action={extraData as StoreAction | undefined} />
)

/** What a show sells or has sold. */
export const LiveStoreList = ({ liveId, tabs, Action }: Props) => {
  const { plants, state, reload } = useStore(liveId, tabs)
  return (
    <StoreList
      rows={plants}
      state={state}
      reload={reload}
      page={`${tabs.currentTab} ${tabs.currentSubTab}`}
      renderItem={renderRow}
      extraData={Action}
    />
  )
}
