import { StyleSheet, View } from 'react-native'
import { Header } from '../ui/page/Header.tsx'
import { materialTheme } from '../ui/theme.ts'
import { OrderStates } from './OrderStates.tsx'

const { COLORS } = materialTheme

type Props = React.ComponentProps<typeof OrderStates> & Pick<React.ComponentProps<typeof View>, 'ref'>

/** The frame of a full screen about one order. */
export const OrderPage = ({ ref, ...props }: Props) => (
  <View ref={ref} style={styles.page}>
    <Header back isModal />
    <OrderStates {...props} />
  </View>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.WHITE } })
