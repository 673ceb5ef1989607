/*
 * Shows somebody's orders under a header, with a switch between sales and purchases for sellers.
 * One role is worked out from the seller check and the switch; the export button, the news mark
 * and the list all follow from it. The header goes through a hook, which gives back what the list
 * needs and, on some platforms, an element to lay above it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { UserTypeSelector } from '../../components/orders/UserTypeSelector.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { useIsSeller } from '../../components/users/useIsSeller.ts'
import type { TxRole } from '../../domain/orders/orderProcess.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectHasOrderNews } from '../../store/orders/myBookings.ts'
import { ExportOrders } from './ExportOrders.tsx'
import { OrderList } from './OrderList.tsx'
import { useFloatingHeader } from './useFloatingHeader.tsx'

const { COLORS } = materialTheme

/** What somebody bought and, if they sell, what they sold. */
export const MyBookingsScreen = () => {
  const isSeller = useIsSeller()
  const [chosen, setChosen] = useState<TxRole>('provider')
  // Sellers begin with their sales. While it is not yet known whether somebody sells, this is
  // customer.
  const role = isSeller ? chosen : 'customer'
  // Asks about the side that is not on show, since the switch has to point to news there.
  const hasNews = useSelector(selectHasOrderNews(role === 'provider' ? 'customer' : 'provider'))
  const { above, ...list } = useFloatingHeader(
    <View style={styles.head}>
      <View style={styles.title}>
        <View style={styles.words}>
          <HighlightedTitle size={24}>{t('screen:booking:MyBookingsLabel')}</HighlightedTitle>
        </View>
        {role === 'provider' && <ExportOrders />}
      </View>
      {isSeller && <UserTypeSelector isOrder hasNews={hasNews} asUserType={role} setAsUserType={setChosen} />}
    </View>,
  )
  // The key gives each role a list of its own, so no state is carried over by the switch. The list
  // gets no role until the seller check has an answer, but the key is customer already, so a
  // buyer's list is not mounted twice.
  return (
    <View style={styles.page}>
      {above}
      <OrderList key={role} role={isSeller === undefined ? undefined : role} {...list} />
    </View>
  )
}

/**
 * The hidden overflow cuts off the header when it is moved up out of the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.WHITE },
  head: { paddingHorizontal: BASE, paddingBottom: BASE / 2, backgroundColor: COLORS.WHITE },
  title: { flexDirection: 'row', gap: BASE / 2 },
  words: { flex: 1 },
})
