import { useState } from 'react'
import { useOnceInFront } from '../../components/ui/hooks/useOnceInFront.ts'
import { handedTo } from '../../components/ui/page/handedTo.tsx'
import { leave } from '../../components/ui/page/leave.ts'
import type { Handed } from '../../navigation/routes.ts'
import { PayoutExplanation } from './PayoutExplanation.tsx'
import { PayoutStepForm } from './PayoutStepForm.tsx'

type Listing = Handed['EditListingPaymentStep']
const isThere = (listing: Partial<Listing>): listing is Listing => listing.publish !== undefined

/** The payout account of a seller who publishes for the first time. */
const PaymentStep = (listing: Partial<Listing>) => {
  const [isExplained, setIsExplained] = useState(false)
  // After a lost session or a reload the form beneath asks anew.
  useOnceInFront(!isThere(listing), leave)
  if (!isThere(listing)) return null
  return isExplained ? <PayoutStepForm {...listing} /> : <PayoutExplanation onContinue={() => setIsExplained(true)} />
}

export const EditListingPaymentStepScreenContainer = handedTo('EditListingPaymentStep', PaymentStep)
