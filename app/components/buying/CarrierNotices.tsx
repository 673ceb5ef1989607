import { hasUps } from '../../domain/buying/rateRows.ts'
import type { Rates } from '../../domain/buying/shippingRates.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { Notice } from './Notice.tsx'

/** Says why the rates are not the usual ones. */
export const CarrierNotices = ({ rates, hasNoFlatRates }: Pick<Rates, 'rates' | 'hasNoFlatRates'>) => {
  const text = !hasUps(rates)
    ? t('screen:booking:SelectShippingRateUSPSDisclaimer', { email: settings.supportEmail })
    : hasNoFlatRates && t('screen:booking:SelectShippingRateNoFlatRateDisclaimer')
  return text ? (
    <Notice>
      <AppText size={13}>{text}</AppText>
    </Notice>
  ) : null
}
