/*
 * Asks for the sides and the weight of a box and answers with its volume in cubic inches. Each
 * field writes to its own path under shippingPackage; with the new values this part is drawn
 * again, works out the volume anew and decides whether the warning about a large box shows. The
 * example pictures lie in a sheet of their own, which the link beside the heading opens.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { computeCubicInches, isLargeBox } from '../../../domain/selling/shippingBox.ts'
import { t } from '../../../i18n/t.ts'
import { memoPart } from '../../ui/form/memoPart.ts'
import type { BottomSheetHandle } from '../../ui/sheets/BottomSheet.tsx'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { RichText } from '../../ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { BoxDimensionField } from './BoxDimensionField.tsx'
import { BoxTypeSheet } from './BoxTypeSheet.tsx'
import type { ShippingForm } from './shippingForm.ts'

const { COLORS } = materialTheme

/** The box in which a plant travels. */
export const PackageFields = memoPart(['shippingPackage'], ({ form }: { form: ShippingForm }) => {
  // Empty until the sheet is mounted, hence the optional call where the link is pressed.
  const sheet = useRef<BottomSheetHandle>(null)
  // NaN or undefined becomes 0 here, so the preview has a number to show and isLargeBox one to
  // judge, even when no volume can be worked out.
  const inches = computeCubicInches(form.values) || 0
  return (
    <View style={styles.package}>
      <View style={styles.head}>
        <AppText bold size={16} role="heading">
          {t('screen:listing:EditListingShippingPackageDimensionsLabel')}
        </AppText>
        <Tap reach={12} onPress={() => sheet.current?.open()}>
          <AppText underline color={COLORS.INFO}>
            {t('screen:listing:BoxDimensionExampleTitle')}
          </AppText>
        </Tap>
      </View>
      <AppText role="status" aria-live="polite">
        {t('screen:listing:EditListingBoxSizeTitle')}
        <AppText bold>{t('screen:listing:EditListingCubicInchesPreview', { inches })}</AppText>
      </AppText>
      <View style={styles.sides}>
        {sides.map(([side, name]) => (
          <BoxDimensionField
            key={side}
            {...form.text(`shippingPackage.${side}`)}
            label={t(`screen:listing:EditListingShippingPackageDimensions${name}Label`)}
            placeholder="5"
          />
        ))}
      </View>
      {isLargeBox(inches) && (
        <RichText
          size={12}
          role="status"
          aria-live="polite"
          textKey="screen:listing:EditListingShippingPackageDimensionsWarning"
          tags={{ red }}
        />
      )}
      <BoxTypeSheet sheet={sheet} />
    </View>
  )
})

/**
 * The first word of a pair is the key in the values, the second a piece of the text key: 'length'
 * and 'Length' give the path shippingPackage.length and the label
 * EditListingShippingPackageDimensionsLengthLabel. They are drawn in this order. The literal types
 * of `as const` let the composed keys be checked.
 */
const sides = [
  ['length', 'Length'],
  ['width', 'Width'],
  ['height', 'Height'],
  ['weight', 'Weight'],
] as const

/**
 * Given to RichText under the name red, which has to match the tag in the translated warning. It
 * sets size 12 itself, like the text around it.
 */
const red = (text: string) => (
  <AppText bold size={12} color={COLORS.ERROR}>
    {text}
  </AppText>
)

const styles = StyleSheet.create({
  package: { gap: BASE / 2 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: BASE / 2,
  },
  sides: { flexDirection: 'row', justifyContent: 'space-between', gap: BASE / 2 },
})
