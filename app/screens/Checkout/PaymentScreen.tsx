import { PaymentPage } from '../../components/buying/PaymentPage.tsx'
import { retryNow } from '../../device/lifecycle/retryLater'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { selectNextStep } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { PaymentDetails } from './PaymentDetails.tsx'
import { PaymentStatus } from './PaymentStatus.tsx'
import { useLeaveUnless } from './useLeaveUnless.ts'
import { usePurchase } from './usePurchase.ts'
import { useStayWhilePaying } from './useStayWhilePaying.ts'

/** What is about to be bought, what it costs, and the way to pay it. */
export const PaymentScreen = () => {
  const { purchaseId, rateId } = usePurchase()
  useLeaveUnless(rateId !== undefined)
  useStayWhilePaying(purchaseId)
  return (
    <>
      <Payment />
      <PaymentPage purchaseId={purchaseId} />
    </>
  )
}

const Payment = () => {
  const { purchaseId, isPaying, isUnsure, orderId } = usePurchase()
  const kind = useSelector(state => selectNextStep(state, purchaseId)?.kind)
  if (isPaying && !isUnsure) return <PaymentStatus text={t('screen:checkout:PaymentProcessing')} />
  switch (kind) {
    case 'ask':
    case 'confirm':
      return (
        <PaymentStatus
          text={t('screen:checkout:AskingPayment')}
          next={{ title: t('screen:checkout:CheckAgain'), onPress: retryNow }}
        />
      )
    case 'bought': {
      const seeOrder = () => navigate('Booking', { screen: 'Booking', params: { bookingId: orderId ?? '' } })
      return (
        <PaymentStatus
          isDone
          text={t('screen:checkout:Bought')}
          next={{ title: t('screen:checkout:SeeOrder'), onPress: seeOrder }}
        />
      )
    }
    default:
      return <PaymentDetails />
  }
}
