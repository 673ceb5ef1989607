import { View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { leave } from '../../components/leave.ts'
import { isOfCheckout } from '../../domain/purchase.ts'
import { t } from '../../i18n/t.ts'
import { goBackNavigation, navigate } from '../../navigation/service.ts'
import { previewOrder } from '../../store/checkout.ts'
import { selectNextStep, selectOrderToPay } from '../../store/checkoutSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { Obstacle } from './Obstacle.tsx'
import { PayBar } from './PayBar.tsx'
import { usePurchase } from './usePurchase.ts'

/** What the buyer can do now, and why not more. */
export const PaymentFooter = () => {
  const dispatch = useDispatch()
  const { purchaseId, errorPayment, errorPreview } = usePurchase()
  const step = useSelector(state => selectNextStep(state, purchaseId))
  const order = useSelector(state => selectOrderToPay(state, purchaseId))
  const lookAgain = () => void dispatch(previewOrder(purchaseId))

  const obstacle = <Obstacle error={errorPayment ?? errorPreview} />
  const way = (title: string, onPress: () => void, text?: string) => (
    <View>
      {text ? <ErrorBanner text={text} /> : obstacle}
      <Button title={title} onPress={onPress} />
    </View>
  )

  switch (step?.kind) {
    case undefined:
      return null
    case 'wait':
    case 'pay':
      return (
        <View>
          {obstacle}
          <PayBar total={step.kind === 'pay' ? step.total : undefined} />
        </View>
      )
    case 'ask':
    case 'confirm':
      return way(t('screen:form:TryAgain'), lookAgain, t('screen:checkout:AskingPayment'))
    case 'tryAgain':
      return way(t('screen:form:TryAgain'), lookAgain)
    case 'chooseRate':
      return way(t('screen:checkout:ChangeShipping'), goBackNavigation)
    case 'beginAnew':
      return order && !isOfCheckout(order)
        ? way(t('screen:form:Close'), leave, t('screen:checkout:OrderExpired'))
        : way(t('screen:checkout:StartAgain'), lookAgain, t('screen:checkout:OrderExpired'))
    case 'bought':
      return (
        <Button
          title={t('screen:checkout:SeeOrder')}
          onPress={() => navigate('Booking', { screen: 'Booking', params: { bookingId: order?._id } })}
        />
      )
  }
}
