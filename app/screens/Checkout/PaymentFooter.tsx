import { View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { leave } from '../../components/ui/page/leave.ts'
import { isOfCheckout } from '../../domain/orders/purchase.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { previewOrder } from '../../store/buying/checkout.ts'
import { selectNextStep, selectOrderToPay } from '../../store/buying/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { Obstacle } from './Obstacle.tsx'
import { PayBar } from './PayBar.tsx'
import { usePurchase } from './usePurchase.ts'

/** What the buyer can do now, and why not more. */
export const PaymentFooter = () => {
  const dispatch = useDispatch()
  const { purchaseId, listingId, errorPayment, errorPreview } = usePurchase()
  const step = useSelector(state => selectNextStep(state, purchaseId))
  const order = useSelector(state => selectOrderToPay(state, purchaseId))
  const lookAgain = () => void dispatch(previewOrder(purchaseId))

  const seePlant = () => navigate('Listing', { screen: 'Listing', params: { listingId } })

  // Whoever has bought the last one themselves was not too late.
  const isSaid = errorPayment?.type === 'bought' || errorPreview?.message === errorPayment?.message
  const errors = (
    <>
      <Obstacle error={errorPayment} />
      {!isSaid && <Obstacle error={errorPreview} />}
    </>
  )
  const way = (title: string, onPress: () => void, why = errors) => (
    <View>
      {why}
      <Button title={title} onPress={onPress} />
    </View>
  )

  switch (step?.kind) {
    case 'wait':
    case 'pay':
      return (
        <View>
          {errors}
          <PayBar total={step.kind === 'pay' ? step.total : undefined} />
        </View>
      )
    case 'tryAgain':
      return way(t('screen:form:TryAgain'), lookAgain)
    case 'chooseRate':
      return way(t('screen:checkout:ChangeShipping'), goBackNavigation)
    case 'seePlant':
      return way(t('screen:checkout:SeePlant'), seePlant)
    case 'beginAnew':
      return order && !isOfCheckout(order)
        ? way(t('screen:form:Close'), leave, expired)
        : way(t('screen:checkout:StartAgain'), lookAgain, expired)
    default:
      return null
  }
}

const expired = <Obstacle error={{ message: 'screen:checkout:OrderExpired' }} />
