import { useEffect, useState } from 'react'
import { isAsking } from '../../../device/alert'
import { whileInFront } from '../../../device/lifecycle/inFront'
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

const second = 1000

/** The sheets that congratulate whoever bought or won a plant, or its host; each goes once it was seen for a while. */
export function useSoldListing() {
  const { isHost } = useOpenShow()
  const [opened, setOpened] = useState<{ readonly isWon: boolean; readonly sold: SoldListing }>()
  useEffect(() => {
    if (!opened) return
    const seconds = isHost && !opened.isWon ? 10 : 8
    return whileInFront(() => {
      let left = seconds
      const timer = setInterval(() => {
        // Beneath a question nobody sees it.
        left = isAsking() ? seconds : left - 1
        if (left <= 0) setOpened(undefined)
      }, second)
      return () => clearInterval(timer)
    })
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
