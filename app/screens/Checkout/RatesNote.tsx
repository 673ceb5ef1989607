import { StyleSheet, View } from 'react-native'
import { CarrierNotices } from '../../components/buying/CarrierNotices.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectAuthorInfo } from '../../store/listings/listingSelectors.ts'

const { COLORS } = materialTheme

interface Props extends Pick<Rates, 'rates' | 'hasNoFlatRates'> {
  listingId: string
  isFree: boolean
}

/** What is special about these rates. */
export const RatesNote = ({ listingId, isFree, rates, hasNoFlatRates }: Props) => {
  const { authorUsername: username = '' } = useSelector(selectAuthorInfo(listingId))
  return (
    <>
      {isFree && (
        <View style={styles.free}>
          <AppText bold color={COLORS.WHITE}>
            {t('screen:booking:OwnPlatformShippingDisclaimer', { username })}
          </AppText>
        </View>
      )}
      <CarrierNotices rates={rates} hasNoFlatRates={hasNoFlatRates} />
    </>
  )
}

const styles = StyleSheet.create({
  free: { padding: BASE * 0.75, borderRadius: 8, backgroundColor: COLORS.TRUE_BLACK },
})
