import { useState } from 'react'
import { linksTo } from '../../components/ui/share/linksTo.ts'
import { shareLinks } from '../../components/ui/share/shareLink.ts'
import { formatMoney } from '../../domain/money.ts'
import { invoiceBuyerTotal } from '../../domain/selling/invoiceSums.ts'
import { useStore } from '../../store/hooks.ts'
import { selectFees, selectListingPrice } from '../../store/listings/listingSelectors.ts'
import type { Ids } from '../../store/paging.ts'

/** Shares several invoices in one text: for each its buyer, the link, and what they will pay. */
export function useShareAll(ids: Ids) {
  const { getState } = useStore()
  const [isSharing, setIsSharing] = useState(false)

  const shareAll = async () => {
    setIsSharing(true)
    const links = await linksTo(...ids.map(id => `/l/${id}`))
    const state = getState()
    const lines = ids.map((id, place) => {
      const { groupId, hasFullFeesForSeller = false } = state.entities.listings[id]?.publicData ?? {}
      const { amount } = selectListingPrice(id)(state) ?? {}
      const total = amount && invoiceBuyerTotal(amount, hasFullFeesForSeller, selectFees(state))
      return [groupId, links[place], total && formatMoney(total)].filter(Boolean).join(' - ')
    })
    await shareLinks(lines.join('\r\n\r\n'))
    setIsSharing(false)
  }
  return { isSharing, shareAll: () => void shareAll() }
}
