import { StyleSheet } from 'react-native'
import { lineOf } from '../../domain/address.ts'
import { getShippingWay, type ShippingValues } from '../../domain/shipFrom.ts'
import { t } from '../../i18n/t.ts'
import { AppText } from '../AppText.tsx'
import { SectionTitle } from '../SectionTitle.tsx'
import { Tap } from '../Tap.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { useWayTexts } from './useWayTexts.ts'
import { Notice } from './Notice.tsx'

const { COLORS } = materialTheme

interface Props {
  values: ShippingValues
  /** Without it, nothing of this can change any more. */
  open?: () => void
}

/** What the last listing said of its parcel, at a glance. */
export const CollapsedShipping = ({ values, open }: Props) => {
  const { city, ...address } = values.shippingAddressFrom
  const { length, width, height, weight } = values.shippingPackage
  const way = getShippingWay(values)
  return (
    <Tap disabled={!open} onPress={open} style={styles.block}>
      <SectionTitle size={16}>{t('screen:myListings:ShippingLabel')}</SectionTitle>
      <AppText>{lineOf({ ...address, city: city ?? undefined })}</AppText>
      <AppText>{useWayTexts()[way]}</AppText>
      {way !== 'pickUp' && <AppText>{t('screen:listing:BoxAtAGlance', { length, width, height, weight })}</AppText>}
      {open && (
        <>
          <AppText underline color={COLORS.INFO}>
            {t('screen:listing:EditListingShippingCollapsedCTA')}
          </AppText>
          <Notice>{t('screen:listing:EditListingShippingCollapsedDisclaimer')}</Notice>
        </>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  block: { gap: BASE / 2, padding: BASE, borderRadius: BASE / 2, backgroundColor: COLORS.GREY_LIGHT },
})
