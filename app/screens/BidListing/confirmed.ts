import { askFirst } from '../../components/ui/sheets/askFirst.ts'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'

const large = 5000_00

/** A large bid is asked about first: one digit too many, and it is ten times as much. */
export function confirmed(bid: Money, send: () => void) {
  if (bid.amount < large) return send()
  const message = t('screen:listing:PlaceBidConfirmation', { amount: formatMoney(bid) })
  askFirst({ title: t('screen:listing:PlaceBid'), message }, send)
}
