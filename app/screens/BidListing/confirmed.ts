import { showAlert } from '../../device/alert'
import { formatMoney, type Money } from '../../domain/money.ts'
import { t } from '../../i18n/t.ts'

const large = 5000_00

/** A large bid is asked about first: one digit too many, and it is ten times as much. */
export function confirmed(bid: Money, send: () => void) {
  if (bid.amount < large) return send()
  showAlert({
    title: t('screen:listing:PlaceBid'),
    message: t('screen:listing:PlaceBidConfirmation', { amount: formatMoney(bid) }),
    buttons: [
      { text: t('screen:form:No'), style: 'cancel' },
      { text: t('screen:form:Yes'), onPress: send },
    ],
  })
}
