/*
 * Sums up the shipping values of a form in one card: the address, the way it ships and, unless it
 * is picked up, the box. It changes no values itself; a tap calls open, upon which ShippingSection
 * puts the fields in its place. Without open the tap is disabled and the line that invites to edit
 * is left out.
 */
import { StyleSheet } from 'react-native'
import { lineOf } from '../../../domain/address.ts'
import { getShippingWay, type ShippingValues } from '../../../domain/selling/shipFrom.ts'
import { t } from '../../../i18n/t.ts'
import { Tap } from '../../ui/Tap.tsx'
import { AppText } from '../../ui/text/AppText.tsx'
import { SectionTitle } from '../../ui/text/SectionTitle.tsx'
import { BASE, materialTheme } from '../../ui/theme.ts'
import { useWayTexts } from './useWayTexts.ts'

const { COLORS } = materialTheme

interface Props {
  values: ShippingValues
  /** Without it, nothing of this can change any more. */
  open?: () => void
  /** The last listing said so. */
  isTakenOver: boolean
}

/** How a plant ships, at a glance. */
export const CollapsedShipping = ({ values, open, isTakenOver }: Props) => {
  // A null city becomes undefined before lineOf gets it; the other parts go on as they are.
  const { city, ...address } = values.shippingAddressFrom
  // One measure that is empty or missing hides the whole line about the box, so it never shows
  // with a gap in it.
  const { length, width, height, weight } = values.shippingPackage
  // Old listings may lack it.
  const hasBox = length && width && height && weight
  const way = getShippingWay(values)
  // The hook returns the texts of all ways at once, so it can run on each render without a
  // condition, and the way only picks from its result.
  const wayText = useWayTexts()[way]
  return (
    <Tap disabled={!open} onPress={open} style={styles.block}>
      <SectionTitle size={16}>{t('screen:myListings:ShippingLabel')}</SectionTitle>
      <AppText>{lineOf({ ...address, city: city ?? undefined })}</AppText>
      <AppText>{wayText}</AppText>
      {way !== 'pickUp' && hasBox && (
        <AppText>{t('screen:listing:BoxAtAGlance', { length, width, height, weight })}</AppText>
      )}
      {open && (
        <AppText underline color={COLORS.INFO}>
          {t('screen:listing:EditListingShippingCollapsedCTA')}
        </AppText>
      )}
      {isTakenOver && (
        <AppText muted size={12}>
          {t('screen:listing:EditListingShippingCollapsedDisclaimer')}
        </AppText>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  block: { gap: BASE / 2, padding: BASE, borderRadius: BASE / 2, backgroundColor: COLORS.GREY_LIGHT },
})
