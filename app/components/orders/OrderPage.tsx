import { StyleSheet, View } from 'react-native'
import { Header } from '../ui/page/Header.tsx'
import { materialTheme } from '../ui/theme.ts'
import { OrderStates } from './OrderStates.tsx'

const { COLORS } = materialTheme

/** The frame of a full screen about one order. */
export const OrderPage = (props: React.ComponentProps<typeof OrderStates>) => (
  <View style={styles.page}>
    <Header back isModal />
    <OrderStates {...props} />
  </View>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.WHITE } })
