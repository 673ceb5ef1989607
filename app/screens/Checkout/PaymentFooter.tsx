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
import type { StoredError } from '../../store/reducer.ts'
import { Obstacle } from './Obstacle.tsx'
import { PayBar } from './PayBar.tsx'

export interface PaymentProps extends React.ComponentProps<typeof PayBar> {
  /** It is told no more. */
  oldError: StoredError | null
}

/** What the buyer can do now, and why not more. */
export const PaymentFooter = ({ oldError, ...props }: PaymentProps) => {
  const dispatch = useDispatch()
  const step = useSelector(selectNextStep)
  const order = useSelector(selectOrderToPay)
  const { errorPayment, errorPreview } = useSelector(state => state.checkoutScreen)
  const lookAgain = () => void dispatch(previewOrder())

  const error = (errorPayment === oldError ? null : errorPayment) ?? errorPreview
  const obstacle = <Obstacle error={error} />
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
          <PayBar {...props} total={step.kind === 'pay' ? step.total : undefined} />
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
