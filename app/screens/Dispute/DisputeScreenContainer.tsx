import { OrderFormSkeleton } from '../../components/orders/OrderFormSkeleton.tsx'
import { OrderPage } from '../../components/orders/OrderPage.tsx'
import { useOrder } from '../../components/orders/useOrder.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { DisputeScreen } from './DisputeScreen.tsx'

export const DisputeScreenContainer = ({ route }: { route: { params?: RootStackParams['Dispute'] } }) => {
  const order = useOrder(route.params?.bookingId ?? '')
  return (
    <OrderPage {...order} loading={<OrderFormSkeleton />}>
      {known => <DisputeScreen {...known} />}
    </OrderPage>
  )
}
