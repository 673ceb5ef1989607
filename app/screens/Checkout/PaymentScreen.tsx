import { PaymentPage } from '../../components/PaymentPage.tsx'
import { PaymentDetails } from './PaymentDetails.tsx'
import { PaymentRunning } from './PaymentRunning.tsx'
import { useLeaveUnless } from './useLeaveUnless.ts'
import { usePurchase } from './usePurchase.ts'
import { useStayWhilePaying } from './useStayWhilePaying.ts'

/** What is about to be bought, what it costs, and the way to pay it. */
export const PaymentScreen = () => {
  const { purchaseId, isPaying, isUnsure, rateId } = usePurchase()
  useLeaveUnless(rateId !== undefined)
  useStayWhilePaying(purchaseId)
  return (
    <>
      {isPaying ? <PaymentRunning isUnsure={isUnsure} /> : <PaymentDetails />}
      <PaymentPage purchaseId={purchaseId} />
    </>
  )
}
