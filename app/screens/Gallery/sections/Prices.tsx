import { StyleSheet, View } from 'react-native'
import { PriceText } from '../../../components/ui/text/PriceText.tsx'
import { materialTheme } from '../../../components/ui/theme.ts'
import { Shown } from '../Shown.tsx'

const { COLORS } = materialTheme
const price = { amount: 123450, currency: 'USD' }

export const Prices = () => (
  <>
    <Shown as="price, bold, small, without cents" row>
      <PriceText price={price} />
      <PriceText price={price} bold />
      <PriceText price={price} isSmall />
      <PriceText price={price} noFractions />
    </Shown>
    <Shown as="for each piece, in three sizes" row>
      <PriceText price={price} showUnit isSmall />
      <PriceText price={price} showUnit />
      <PriceText price={price} showUnit bold size={32} />
    </Shown>
    <Shown as="in a colour, on dark ground" row>
      <PriceText price={price} color={COLORS.URGENT} />
      <View style={styles.dark}>
        <PriceText price={price} invert showUnit />
      </View>
    </Shown>
  </>
)

const styles = StyleSheet.create({ dark: { padding: 8, borderRadius: 8, backgroundColor: COLORS.PRIMARY } })
