import { useOpenCheckout } from './useOpenCheckout.ts'

/** Leads through address and rate and back here: nothing is bought, bids and offers for the plant go by what is chosen. */
export function useChooseRate(listingId: string) {
  const open = useOpenCheckout()
  return () => open({ listingId, quantity: 1, isAuction: true, dontSkipWithSavedAddress: true })
}
