import type { ShippingWay } from '../../../domain/selling/shipFrom.ts'
import { getOneDayUPSAmount } from '../../../domain/selling/shippingBox.ts'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'

/** What a seller reads of each way to ship. */
export function useWayTexts(): Readonly<Record<ShippingWay, string>> {
  const amount = `$${useSelector(({ entities }) => getOneDayUPSAmount(entities))}`
  return {
    buyerPays: t('screen:listing:EditListingShippingUsePlatformShipping', { amount }),
    sellerPays: t('screen:listing:EditListingShippingUseOwnPlatformShipping', { amount }),
    pickUp: t('screen:listing:EditListingShippingUseOwnShipping'),
  }
}
