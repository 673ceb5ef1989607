/*
 * Shows the plants of an order in a row that scrolls sideways. The order's own listing gets its
 * title and cover from the order; the others have only the name noted in the protected data.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { BASE } from '../../components/ui/theme.ts'
import { getOrderedIds } from '../../domain/orders/orderState.ts'
import type { Booking } from '../../domain/records/records.ts'
import { OrderedPlant } from './OrderedPlant.tsx'

/** What was bought. The order itself knows its first plant, whatever has become of the listing since. */
export const BookingListingsStrip = ({ order }: { order: Booking }) => {
  const { listingId, listingTitle, listingCoverUrl, attributes } = order
  // A Map made from undefined is empty, so an order of a single plant needs no case of its own; an
  // unknown id gets an undefined title.
  const titles = new Map(attributes.protectedData?.otherListing?.map(({ id, name }) => [id, name]))
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {getOrderedIds(order).map(id =>
        id === listingId ? (
          <OrderedPlant key={id} id={id} title={listingTitle} cover={listingCoverUrl} />
        ) : (
          <OrderedPlant key={id} id={id} title={titles.get(id)} />
        ),
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ row: { paddingHorizontal: BASE, gap: BASE / 2 } })
