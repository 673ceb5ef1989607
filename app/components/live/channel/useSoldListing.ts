import { useEffect, useState } from 'react'
import { useOpenShow } from './useRoom.ts'

interface SoldListing {
  readonly listingId: string
  readonly listingTitle: string
  /** Cents. */
  readonly amount?: number
  readonly buyerDisplayName?: string
  readonly buyerAvatarUrl?: string
  readonly isAuction?: boolean
}

/** The sheets that congratulate whoever bought or won a plant, or its host; each goes after a while. */
export function useSoldListing() {
  const { isHost } = useOpenShow()
  const [opened, setOpened] = useState<{ readonly isWon: boolean; readonly sold: SoldListing }>()
  useEffect(() => {
    if (!opened) return
    const timer = setTimeout(() => setOpened(undefined), isHost && !opened.isWon ? 10_000 : 8000)
    return () => clearTimeout(timer)
  }, [opened, isHost])

  const close = () => setOpened(undefined)
  return {
    soldListing: opened?.sold,
    successModal: opened?.isWon === false,
    auctionSuccessModal: opened?.isWon === true,
    openSuccessModal: (sold: SoldListing) => setOpened({ isWon: false, sold }),
    openAuctionSuccessModal: (sold: SoldListing) => setOpened({ isWon: true, sold }),
    closeSuccessModal: close,
    closeAuctionSuccessModal: close,
  }
}
