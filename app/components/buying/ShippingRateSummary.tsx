/*
 * Draws the rate a buyer has picked inside a SummaryBlock, whose press goes back one page. Two
 * flags work apart from each other: isDomestic picks the words, and isIntlShipping of the rate
 * picks the globe or the logo. Name, description and price each drop out when there is nothing to
 * show, so the block can be drawn before a rate is known.
 */
import { StyleSheet, View } from 'react-native'
import type { ShippingRate } from '../../domain/buying/shippingRates.ts'
import { getMoneyToCents } from '../../domain/money.ts'
import { label, t } from '../../i18n/t.ts'
import { goBackNavigation } from '../../navigation/service.ts'
import { Icon } from '../ui/Icon.tsx'
import { Picture } from '../ui/Picture.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { PriceText } from '../ui/text/PriceText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { SummaryBlock } from './SummaryBlock.tsx'

interface Props {
  /** The chosen one; none while it is not known. */
  rate?: Partial<ShippingRate>
  isDomestic: boolean
  /** The seller pays for it: the buyer is named no price. */
  isFree?: boolean
}

/** How the order is sent. Abroad it goes by way of the export partner, whatever the rate itself says. */
export const ShippingRateSummary = ({ rate = {}, isDomestic, isFree = false }: Props) => {
  // Without a rate all of these are undefined save the currency, which falls back to USD.
  // Number(undefined) is NaN and NaN > 0 is false, so no price is drawn then; an amount of "0.00"
  // gives 0 and draws none either.
  const { amount, currency = 'USD', provider_image_200: logo, servicelevel, duration_terms, isIntlShipping } = rate
  const [name, description] = isDomestic
    ? [label(servicelevel?.name), label(duration_terms)]
    : [t('screen:checkout:ShippingRatesIntlPartnerName'), t('screen:checkout:ShippingRatesIntlPartnerDescription')]

  return (
    <SummaryBlock
      title={t('screen:checkout:ShippingRateSelected')}
      action={t('screen:checkout:EditSelectedShippingRate')}
      onPress={goBackNavigation}
    >
      <View style={styles.row}>
        {isIntlShipping ? (
          <Icon family="Feather" name="globe" size={30} color={materialTheme.COLORS.PRIMARY} />
        ) : (
          <Picture source={logo} contentFit="contain" style={styles.logo} />
        )}
        <View style={styles.words}>
          {name ? <AppText bold>{name}</AppText> : null}
          {description ? (
            <AppText size={10} numberOfLines={3}>
              {description}
            </AppText>
          ) : null}
          {!isFree && Number(amount) > 0 && (
            <PriceText bold size={14} price={{ amount: getMoneyToCents(Number(amount)), currency }} />
          )}
        </View>
      </View>
    </SummaryBlock>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  logo: { width: 30, height: 30 },
  words: { flex: 1 },
})
