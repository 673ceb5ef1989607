import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { formatMoney } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'
import type { Offer } from '../../store/buying/offers.ts'

/** An accepted offer is a sale: nobody makes one by a slip. */
export function confirmed({ offerAmount, isInitiated }: Offer, send: () => void) {
  const key = isInitiated ? 'screen:listing:MakeOfferConfirmation' : 'screen:listing:MakeOfferLegalStatement'
  askFirst({ title: t('screen:listing:SendOffer'), message: t(key, { amount: formatMoney(offerAmount) }) }, send)
}
