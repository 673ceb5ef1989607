import { useState } from 'react'

export const allListingsTab = 'allListings'
export const soldTab = 'soldListings'
/** What the host sells outside of the show, too. */
export const storeTab = 'hostStore'
export type StoreTab = typeof allListingsTab | typeof soldTab | typeof storeTab

export const salesSubTab = 'salesSubTab'
export const auctionsSubTab = 'auctionsSubTab'
export type StoreSubTab = typeof salesSubTab | typeof auctionsSubTab

/** Where somebody is in the store of a show. It stands outside of the sheet, which forgets when it closes. */
export function useStoreTabs() {
  const [currentTab, handleChangeTab] = useState<StoreTab>(allListingsTab)
  const [currentSubTab, handleChangeSubTab] = useState<StoreSubTab>(salesSubTab)
  return { currentTab, currentSubTab, handleChangeTab, handleChangeSubTab }
}
export type StoreTabs = ReturnType<typeof useStoreTabs>
