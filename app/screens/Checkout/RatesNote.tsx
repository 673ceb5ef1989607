import { StyleSheet, View } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { hasUps } from '../../domain/buying/rateRows.ts'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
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
  const notes = [
    !hasUps(rates) && t('screen:booking:SelectShippingRateUSPSDisclaimer', { email: settings.supportEmail }),
    hasNoFlatRates && hasUps(rates) && t('screen:booking:SelectShippingRateNoFlatRateDisclaimer'),
  ]
  return (
    <>
      {isFree && (
        <View style={[styles.note, styles.free]}>
          <AppText bold color={COLORS.WHITE}>
            {t('screen:booking:OwnPlatformShippingDisclaimer', { username })}
          </AppText>
        </View>
      )}
      {notes.map(
        note =>
          note && (
            <View key={note} style={styles.note}>
              <AppText size={13}>{note}</AppText>
            </View>
          ),
      )}
    </>
  )
}

const styles = StyleSheet.create({
  note: { padding: BASE * 0.75, borderRadius: 8, backgroundColor: COLORS.SECONDARY_LIGHT },
  free: { backgroundColor: COLORS.TRUE_BLACK },
})
