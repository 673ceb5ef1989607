import { StyleSheet, View } from 'react-native'
import { shippingSizeOptions } from '../../domain/selling/shippingBox.ts'
import { t } from '../../i18n/t.ts'
import { namedDrawing } from '../ui/namedDrawing.ts'
import { LargeBoxIcon, MediumBoxIcon, SmallBoxIcon, XLargeBoxIcon } from '../ui/pictures/sizedBoxes.tsx'

const drawings: Readonly<Record<string, React.ReactNode>> = {
  small: <SmallBoxIcon />,
  medium: <MediumBoxIcon />,
  large: <LargeBoxIcon />,
  xlarge: <XLargeBoxIcon />,
}

/** The box in which a plant is sent; one without a size leaves its place empty. */
export const ShippingSizeIcon = ({ shippingSize = '' }: { shippingSize?: string }) => {
  const size = shippingSizeOptions.find(({ id }) => id === shippingSize)
  return (
    <View style={styles.place} {...(size && namedDrawing(t('screen:live:ShippingSizeBox', { size: size.label })))}>
      {size && drawings[size.id]}
    </View>
  )
}

const styles = StyleSheet.create({ place: { paddingHorizontal: 4 } })
