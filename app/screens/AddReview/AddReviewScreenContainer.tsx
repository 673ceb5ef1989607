import { OrderFormSkeleton } from '../../components/orders/OrderFormSkeleton.tsx'
import { OrderPage } from '../../components/orders/OrderPage.tsx'
import { useOrder } from '../../components/orders/useOrder.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { AddReviewScreen } from './AddReviewScreen.tsx'

export const AddReviewScreenContainer = ({ route }: { route: { params?: RootStackParams['AddReview'] } }) => {
  const order = useOrder(route.params?.bookingId ?? '')
  return (
    <OrderPage {...order} loading={<OrderFormSkeleton />}>
      {known => <AddReviewScreen {...known} />}
    </OrderPage>
  )
}
