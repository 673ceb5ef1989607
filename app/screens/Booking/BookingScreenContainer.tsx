import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Header } from '../../components/Header.tsx'
import { OrderStates } from '../../components/order/OrderStates.tsx'
import { useOrder } from '../../components/order/useOrder.ts'
import { kitColors } from '../../components/theme.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { BookingScreen } from './BookingScreen.tsx'
import { BookingSkeleton } from './BookingSkeleton.tsx'
import { PurchaseCongratulations } from './PurchaseCongratulations.tsx'

type Params = NonNullable<RootStackParams['AddReview']>

/** The page of one order. A push can bring another one to an open page, which then starts anew. */
export const BookingScreenContainer = ({ route: { params = {} } }: { route: { params?: Params } }) => {
  const { bookingId, hasJustBooked } = params
  return <Order key={`${bookingId} ${hasJustBooked}`} {...params} />
}

const Order = ({ bookingId = '', hasJustBooked = false, canLetAReview = false }: Params) => {
  const [isCongratulating, setIsCongratulating] = useState(hasJustBooked)
  // It is read meanwhile.
  const order = useOrder(bookingId)
  if (isCongratulating)
    return <PurchaseCongratulations handleHideCongratulationsBuy={() => setIsCongratulating(false)} />
  return (
    <View style={styles.page}>
      <Header back isModal />
      <OrderStates {...order} loading={<BookingSkeleton />}>
        {known => <BookingScreen {...known} isFresh={order.isFresh} wantsReview={canLetAReview} />}
      </OrderStates>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: kitColors.WHITE } })
